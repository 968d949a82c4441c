/** Texts that stand beside the catalogue: what the app says for itself. Every language has all of them. */
export const ownEn = {
  own_nmi_mistyped: 'This NMI is mistyped. Compare it with your electricity bill.',
  own_not_updated: 'Could not be updated',
};

export type OwnTextKey = keyof typeof ownEn;
