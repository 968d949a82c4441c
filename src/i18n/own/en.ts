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
  own_layout_whole: 'Show the whole layout',
  own_module_upright: 'Upright',
  own_module_lying: 'Lying',
  own_layout_not_saved: 'Nothing has been saved yet. Your changes are still here.',
  own_layout_wiring_not_saved: 'The devices are saved, the electrical connections are not yet.',
  own_optimizer_history_left:
    'What the original optimizer has recorded will not be carried over to the new one. This cannot be made up for later.',
  own_optimizer_leave_history: 'Do not carry over',
  own_earlier: 'Earlier',
  own_later: 'Later',
  own_not_updated: 'Could not be updated',
  own_no_house: 'Choose a home first: the device is added to it.',
  own_no_gateway: 'This device is connected to no gateway yet, so there is no network to set up.',
  own_phone_cannot_set_up:
    'This phone cannot set up devices. Your device stays in your home; use another phone to bring it online.',
  own_takes_longer: 'This takes longer than usual. You can go on waiting, or stop and see what may help.',
  own_business_not_added: 'The business could not be added',
  own_business_no_access: 'The business cannot see your home yet',
  own_business_has_access: 'The business may still see your home',
  own_business_not_removed: 'The business could not be removed',
  own_share_no_role: 'The role could not be given',
  own_share_not_open: 'The role has been given, but the home is not shared yet',
  own_try_again: 'Please try again: what has been done is not done twice.',
  own_stop_waiting: 'Stop waiting',
  own_plant_azimuth_tip: 'The direction that the panels face: 180° is south.',
  own_plant_company: "Owner's company",
  own_plant_cost: 'Construction cost',
  own_plant_elsewhere: 'The position on the map lies in another region. Is that right?',
  own_plant_id: 'Home ID',
  own_plant_owner: 'Owner',
  own_plant_refund: 'Daily refund',
  own_plant_region_open: 'The region can be chosen more exactly. Leave it as it is?',
  own_plant_subsidy: 'Subsidy per kWh',
  own_plant_tilt_tip: 'The angle between the panels and the ground.',
  own_plant_type: 'Installation type',
  own_plant_type_tip: 'Where the panels stand.',
  own_rate_per_kwh: 'XX cent/kWh',
  own_rate_basic_price: '+ Basic Price: XX EUR/Month',
  own_rate_question_day: "Does your home's electricity price change over time during the same day?",
  own_rate_question_weekday: "Does your home's electricity rate vary by weekday/holiday?",
  own_rate_question_month:
    "Does your home's electricity rate rise over the course of a month as electricity consumption increases?",
  own_rate_question_year:
    "Does your home's electricity price rise over the course of a year in line with your total electricity consumption?",
  own_rate_question_season: "Does your home's electricity price vary seasonally?",
  own_schedule_timer: 'X1X, X2X X3X',
  own_supply_mode_preview: 'For comparison only: nothing is changed in your home.',
};

export type OwnTextKey = keyof typeof ownEn;
/** A new text shows in English until its language has it; the test of all tables tells which are missing. */
export type OwnTable = Partial<Record<OwnTextKey, string>>;
