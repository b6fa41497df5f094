/** "12 ratings and 5 reviews" */
export function ratingLine(ratings: number, reviews: number): string {
  const rated = `${ratings} ${ratings > 1 ? 'ratings' : 'rating'}`
  // Without written reviews the second half is dropped: 3 and 0 give "3 ratings".
  return reviews > 0 ? `${rated} and ${reviews} ${reviews === 1 ? 'review' : 'reviews'}` : rated
}
