/** How one troop id is presented. */
export interface TroopType {
  readonly icon: string;
  readonly tinyIcon: string;
  readonly name: string;
  readonly desc: string;
}
