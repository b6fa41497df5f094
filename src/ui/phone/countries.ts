/**
 * Holds the countries with their calling codes as a text table, one per line, which is parsed once
 * when the module loads. `countries` keeps the order of the table, `countryOf` looks one up by its
 * letters, and `flagOf` computes the flag instead of storing it. For that the code must be two
 * capital letters: each is moved to its regional indicator symbol, so "IN" becomes U+1F1EE and
 * U+1F1F3, which together are drawn as one flag. Calling codes are no unique key, since "1" alone
 * stands at many countries; the letters are.
 */
export interface Country {
  /** Two letters, such as "IN". */
  code: string
  name: string
  /** Such as "91". */
  callingCode: string
}

// Of several countries with one calling code the first is the one that it usually means.
const table = `
1 US United States
1 AS American Samoa
1 AI Anguilla
1 AG Antigua and Barbuda
1 BS Bahamas
1 BB Barbados
1 BM Bermuda
1 VG British Virgin Islands
1 CA Canada
1 KY Cayman Islands
1 DM Dominica
1 DO Dominican Republic
1 GD Grenada
1 GU Guam
1 JM Jamaica
1 MS Montserrat
1 MP Northern Mariana Islands
1 PR Puerto Rico
1 KN Saint Kitts and Nevis
1 LC Saint Lucia
1 VC Saint Vincent and Grenadines
1 SX Sint Maarten
1 TT Trinidad and Tobago
1 TC Turks and Caicos Islands
1 VI U.S. Virgin Islands
7 RU Russia
7 KZ Kazakhstan
20 EG Egypt
27 ZA South Africa
30 GR Greece
31 NL Netherlands
32 BE Belgium
33 FR France
34 ES Spain
36 HU Hungary
39 IT Italy
39 VA Vatican City
40 RO Romania
41 CH Switzerland
43 AT Austria
44 GB United Kingdom
44 GG Guernsey
44 IM Isle of Man
44 JE Jersey
45 DK Denmark
46 SE Sweden
47 NO Norway
47 SJ Svalbard and Jan Mayen
48 PL Poland
49 DE Germany
51 PE Peru
52 MX Mexico
53 CU Cuba
54 AR Argentina
55 BR Brazil
56 CL Chile
57 CO Colombia
58 VE Venezuela
60 MY Malaysia
61 AU Australia
61 CX Christmas Island
61 CC Cocos (Keeling) Islands
62 ID Indonesia
63 PH Philippines
64 NZ New Zealand
65 SG Singapore
66 TH Thailand
81 JP Japan
82 KR South Korea
84 VN Vietnam
86 CN China
90 TR Türkiye
91 IN India
92 PK Pakistan
93 AF Afghanistan
94 LK Sri Lanka
95 MM Myanmar
98 IR Iran
211 SS South Sudan
212 MA Morocco
212 EH Western Sahara
213 DZ Algeria
216 TN Tunisia
218 LY Libya
220 GM Gambia
221 SN Senegal
222 MR Mauritania
223 ML Mali
224 GN Guinea
225 CI Côte d'Ivoire
226 BF Burkina Faso
227 NE Niger
228 TG Togo
229 BJ Benin
230 MU Mauritius
231 LR Liberia
232 SL Sierra Leone
233 GH Ghana
234 NG Nigeria
235 TD Chad
236 CF Central African Republic
237 CM Cameroon
238 CV Cape Verde
239 ST São Tomé and Príncipe
240 GQ Equatorial Guinea
241 GA Gabon
242 CG Congo (Brazzaville)
243 CD Congo (Kinshasa)
244 AO Angola
245 GW Guinea-Bissau
246 IO British Indian Ocean Territory
248 SC Seychelles
249 SD Sudan
250 RW Rwanda
251 ET Ethiopia
252 SO Somalia
253 DJ Djibouti
254 KE Kenya
255 TZ Tanzania
256 UG Uganda
257 BI Burundi
258 MZ Mozambique
260 ZM Zambia
261 MG Madagascar
262 RE Réunion
262 YT Mayotte
263 ZW Zimbabwe
264 NA Namibia
265 MW Malawi
266 LS Lesotho
267 BW Botswana
268 SZ Eswatini
269 KM Comoros
290 SH Saint Helena
291 ER Eritrea
297 AW Aruba
298 FO Faroe Islands
299 GL Greenland
350 GI Gibraltar
351 PT Portugal
352 LU Luxembourg
353 IE Ireland
354 IS Iceland
355 AL Albania
356 MT Malta
357 CY Cyprus
358 FI Finland
358 AX Åland Islands
359 BG Bulgaria
370 LT Lithuania
371 LV Latvia
372 EE Estonia
373 MD Moldova
374 AM Armenia
375 BY Belarus
376 AD Andorra
377 MC Monaco
378 SM San Marino
380 UA Ukraine
381 RS Serbia
382 ME Montenegro
383 XK Kosovo
385 HR Croatia
386 SI Slovenia
387 BA Bosnia and Herzegovina
389 MK North Macedonia
420 CZ Czechia
421 SK Slovakia
423 LI Liechtenstein
500 FK Falkland Islands
501 BZ Belize
502 GT Guatemala
503 SV El Salvador
504 HN Honduras
505 NI Nicaragua
506 CR Costa Rica
507 PA Panama
508 PM Saint Pierre and Miquelon
509 HT Haiti
590 GP Guadeloupe
590 BL Saint Barthélemy
590 MF Saint Martin
591 BO Bolivia
592 GY Guyana
593 EC Ecuador
594 GF French Guiana
595 PY Paraguay
596 MQ Martinique
597 SR Suriname
598 UY Uruguay
599 CW Curaçao
599 BQ Caribbean Netherlands
670 TL Timor-Leste
672 NF Norfolk Island
673 BN Brunei
674 NR Nauru
675 PG Papua New Guinea
676 TO Tonga
677 SB Solomon Islands
678 VU Vanuatu
679 FJ Fiji
680 PW Palau
681 WF Wallis and Futuna
682 CK Cook Islands
683 NU Niue
685 WS Samoa
686 KI Kiribati
687 NC New Caledonia
688 TV Tuvalu
689 PF French Polynesia
690 TK Tokelau
691 FM Micronesia
692 MH Marshall Islands
850 KP North Korea
852 HK Hong Kong
853 MO Macao
855 KH Cambodia
856 LA Laos
880 BD Bangladesh
886 TW Taiwan
960 MV Maldives
961 LB Lebanon
962 JO Jordan
963 SY Syria
964 IQ Iraq
965 KW Kuwait
966 SA Saudi Arabia
967 YE Yemen
968 OM Oman
970 PS Palestinian Territories
971 AE United Arab Emirates
972 IL Israel
973 BH Bahrain
974 QA Qatar
975 BT Bhutan
976 MN Mongolia
977 NP Nepal
992 TJ Tajikistan
993 TM Turkmenistan
994 AZ Azerbaijan
995 GE Georgia
996 KG Kyrgyzstan
998 UZ Uzbekistan`

/**
 * `trim` removes the line break after the opening backtick, which would otherwise become a first
 * country without code and name. The rows aren't sorted here, because their order tells which
 * country comes first for a shared calling code; a list for people to read has to sort a copy.
 */
export const countries: readonly Country[] = table
  .trim()
  .split('\n')
  .map((line) => {
    // Everything after the second space belongs to the name: "1 AG Antigua and Barbuda" gives "1",
    // "AG" and three words that are joined again. A new line therefore needs exactly one space
    // between its parts, as a second one would yield an empty code. The cast only tells the type
    // checker so; nothing checks it at run time.
    const [callingCode, code, ...name] = line.split(' ') as [string, string, ...string[]]
    // The calling code stays text without a plus sign, so that a search can compare its beginning;
    // the sign is added where it is shown.
    return { code, callingCode, name: name.join(' ') }
  })

/**
 * The table holds capitals, so "in" is raised to "IN" before comparing. Null, undefined, an empty
 * text and unknown letters match no row and give undefined, which the caller has to handle.
 */
export const countryOf = (code: string | null | undefined): Country | undefined =>
  countries.find((country) => country.code === code?.toUpperCase())

/** The letters of the code, as the flag that devices draw for them. */
export const flagOf = ({ code }: Country): string =>
  String.fromCodePoint(...Array.from(code, (letter) => 0x1f1e6 - 65 + letter.charCodeAt(0)))
