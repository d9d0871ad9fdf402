/** The URL of the font file. */
declare module '*.woff2' {
  const address: string;
  export default address;
}
