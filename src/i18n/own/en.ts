/** Texts that stand beside the catalogue: what the app says for itself. Every language has all of them. */
export const ownEn = {
  own_house_unprotected:
    'Your home has been created, but it is not protected yet: businesses that know the serial number of a device could see it.',
  own_map_locate: 'Where am I?',
  own_map_satellite: 'Satellite view',
  own_map_zoom_in: 'Zoom in',
  own_map_zoom_out: 'Zoom out',
  own_nmi_mistyped: 'This NMI is mistyped. Compare it with your electricity bill.',
  own_not_updated: 'Could not be updated',
};

export type OwnTextKey = keyof typeof ownEn;
