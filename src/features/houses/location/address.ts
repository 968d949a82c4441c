/** What people have typed stays whatever place they choose; what was found for a place goes with it. */
export interface Address {
  text: string;
  isTyped: boolean;
}

export const NO_ADDRESS: Address = { text: '', isTyped: false };

export const typeAddress = (text: string): Address => ({ text, isTyped: text !== '' });

/** Of a new place; nothing if its address is not known. */
export const findAddress = (former: Address, found = ''): Address =>
  former.isTyped ? former : { text: found, isTyped: false };
