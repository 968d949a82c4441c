/** Texts that stand beside the catalogue: what the app says for itself. Every language has all of them. */
export const ownEn = {
  own_house_unprotected:
    'Your home has been created, but it is not protected yet: businesses that know the serial number of a device could see it.',
  own_map_locate: 'Where am I?',
  own_map_satellite: 'Satellite view',
  own_map_zoom_in: 'Zoom in',
  own_map_zoom_out: 'Zoom out',
  own_consent_not_saved: 'Your consent could not be saved. The device works; the app will ask you again.',
  own_nmi_mistyped: 'This NMI is mistyped. Compare it with your electricity bill.',
  own_no_answer_yet: 'Still no answer. You can go on; what you have changed may yet take effect.',
  own_not_updated: 'Could not be updated',
  own_phone_cannot_set_up:
    'This phone cannot set up devices. Your device stays in your home; use another phone to bring it online.',
  own_takes_longer: 'This takes longer than usual. You can go on waiting, or stop and see what may help.',
  own_stop_waiting: 'Stop waiting',
};

export type OwnTextKey = keyof typeof ownEn;
/** A new text shows in English until its language has it; the test of all tables tells which are missing. */
export type OwnTable = Partial<Record<OwnTextKey, string>>;
