// Only browsers wait for an idle moment.
export {}
