/** How one technology type is presented. */
export interface TechType {
  readonly icon: string;
  readonly tinyIcon: string;
  readonly name: string;
  /** The effect as a pattern; `TechInfo.getEffect` fills it in. */
  readonly des: string;
  readonly functionDes: string | undefined;
}
