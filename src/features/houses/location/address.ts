/** Address of a house. A typed one is kept when people choose another place; a found one is replaced. */
export interface Address {
  text: string;
  isTyped: boolean;
}

export const NO_ADDRESS: Address = { text: '', isTyped: false };

export const typeAddress = (text: string): Address => ({ text, isTyped: text !== '' });

/** Returns the address for a new place. `found` is empty if it is unknown. */
export const findAddress = (former: Address, found = ''): Address =>
  former.isTyped ? former : { text: found, isTyped: false };
