/** SVG text, nested to any depth; `false` and `undefined` draw nothing. */
export type Shapes = string | false | undefined | readonly Shapes[];

export type Attributes = Record<string, string | number | undefined>;

export function join(...shapes: Shapes[]): string {
  return shapes.map((shape) => (typeof shape === 'object' ? join(...shape) : shape || '')).join('');
}

/** One element: `el('circle', { r: 4, 'stroke-width': 2 })`. */
export function el(tag: string, attributes: Attributes, ...children: Shapes[]): string {
  const written = Object.entries(attributes).map(([name, value]) => value !== undefined && ` ${name}="${value}"`);
  return `<${tag}${join(written)}>${join(children)}</${tag}>`;
}

/** A whole drawing of that many pixels. */
export function svg(width: number, height: number, ...children: Shapes[]): string {
  return el('svg', { xmlns: 'http://www.w3.org/2000/svg', width, height, viewBox: `0 0 ${width} ${height}` }, children);
}
