declare module 'svg2ttf' {
  /** Turns an SVG font into the bytes of a TrueType font. With a fixed `ts`, the same input gives the same file. */
  export default function svg2ttf(svgFont: string, options?: { ts?: number; version?: string }): { buffer: Uint8Array };
}
