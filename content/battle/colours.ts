/** The cloth of the player's side, and of whoever stands against it. */
export const CLOTH = { own: '#d23b28', foe: '#2f78d0' };
