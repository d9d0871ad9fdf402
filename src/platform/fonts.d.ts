/** The address at which a browser finds the font. */
declare module '*.woff2' {
  const address: string;
  export default address;
}
