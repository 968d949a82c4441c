/** Texts that are not in the catalogue. All languages have them. */
export const ownEn = {
  own_house_unprotected:
    'Your home has been created, but it is not protected yet: businesses that know the serial number of a device could see it.',
  own_house_created: 'Your home “XX” has been created',
  own_house_twice:
    'Your home “XX” has been created twice because the connection was interrupted. Please delete the one you do not need.',
  own_protection_from: 'Block merchants without permission',
  own_protection_on: 'Only merchants that you share this home with can see its data',
  own_protection_off: "Any merchant that knows a device's serial number can see this home's data",
  own_house_made_before:
    'Your home was already created on the first try. Please check here what you have changed since then.',
  own_house_leave: 'You will no longer see this home. For its creator, nothing changes.',
  own_role_elsewhere: 'X1X has the role “X2X” in other homes. A new role applies there, too.',
  own_role_unchecked:
    'Other homes could not be checked. If XX has access to them, a new role applies there, too.',
  own_house_leave_company:
    'Your whole company will no longer see this home. Only its creator can share it with you again.',
  own_house_gone: 'This home has been deleted or is no longer shared with you.',
  own_house_switch: 'Please switch to another home.',
  own_too_long: 'At most XX characters.',
  own_map_locate: 'Where am I?',
  own_map_satellite: 'Satellite view',
  own_map_zoom_in: 'Zoom in',
  own_map_zoom_out: 'Zoom out',
  own_consent_not_saved: 'Your consent could not be saved. The device works; the app will ask you again.',
  own_nmi_mistyped: 'This NMI contains a typing error. Check it against your electricity bill.',
  own_still_waiting: 'Still no response. You can wait or carry on.',
  own_no_answer_yet: 'Still no response. You can carry on; your changes may still take effect.',
  own_left_done: 'Your earlier request has gone through after all',
  own_left_failed: 'Your earlier request did not go through',
  own_display_saved: 'The new display settings apply after a restart. Restart the app now?',
  own_answer_lost:
    'The connection was lost before an answer came. It may have worked anyway, so please check before you try again.',
  own_code_used:
    'Your verification code is no longer valid. If an earlier attempt got no answer, it may have worked: try to log in first.',
  own_password_earlier:
    'Your earlier request has gone through after all. Please log in with the password that you entered then.',
  own_password_either:
    'Your new password may already count. Please log in with it or, if it is refused, with the old one. If neither works, reset your password.',
  own_member_unknown: 'This person has to register in the app first.',
  own_server_down: "The server can't be reached",
  own_not_saved: 'Your change could not be saved',
  own_layout_whole: 'Show the whole layout',
  own_layout_hold: 'To move it, hold it and drag.',
  own_layout_no_wiring: 'No electrical connections have been drawn yet',
  own_module_upright: 'Portrait',
  own_module_lying: 'Landscape',
  own_layout_not_saved: 'Nothing has been saved yet. Your changes are still here.',
  own_layout_wiring_not_saved: 'The devices have been saved, but the electrical connections have not.',
  own_layout_changed_meanwhile: 'The saved layout has changed since you opened it. Overwrite it with yours?',
  own_layout_modules: 'Modules',
  own_layout_connections: 'Electrical connections',
  own_layout_maybe_saved: 'No response. Your changes may already be saved. You can still see them here.',
  own_layout_still_saving: 'Your earlier changes are still being saved.',
  own_layout_other_inverter:
    'This string is already connected to another inverter. Connect it to the selected one instead?',
  own_layout_same_string: 'Does this module belong to the same string?',
  own_optimizer_in_place:
    'The new optimizer already has a place on the roof. That place would be left empty.',
  own_settings_changed_meanwhile:
    'The saved settings have changed since you opened them. Overwrite them with yours?',
  own_schedule_saved: 'Your schedule is saved, but the device does not follow it yet.',
  own_plan_over_night: 'Please split the night at midnight into two time slots.',
  own_optimizer_history_left:
    "The original optimizer's history will not be carried over to the new one. This cannot be done later.",
  own_optimizer_leave_history: 'Do not carry over',
  own_earlier: 'Earlier',
  own_later: 'Later',
  own_hour: 'Hour',
  own_minute: 'Minute',
  own_seconds: 'XX s',
  own_not_updated: 'Could not be updated',
  own_no_house: 'Choose a home first. The device will be added to it.',
  own_no_network: 'No network yet',
  own_phone_cannot_set_up:
    'This phone cannot set up devices. Your device stays in your home; use another phone to bring it online.',
  own_takes_longer:
    'This is taking longer than usual. You can keep waiting, or stop and see what might help.',
  own_business_not_added: 'The business could not be added',
  own_business_no_access: 'The business cannot see your home yet',
  own_business_has_access: 'The business may still see your home',
  own_business_not_removed: 'The business could not be removed',
  own_share_old_role: 'The home is shared, but still with the former role',
  own_share_not_open: 'The home is not shared yet',
  own_try_again: 'Please try again. Steps that are already done will not be repeated.',
  own_stop_waiting: 'Stop waiting',
  own_no_torch: 'This camera has no flash.',
  own_exact_position:
    'Allow the app your precise location, too. Without it, the phone does not say which Wi-Fi it uses.',
  own_phone_no_local: 'This phone cannot connect to devices directly.',
  own_plant_azimuth_tip: 'The direction that the panels face: 180° is south.',
  own_plant_company: "Owner's company",
  own_plant_cost: 'System cost',
  own_plant_elsewhere: 'The position on the map lies in another region. Is that right?',
  own_plant_id: 'Home ID',
  own_plant_owner: 'Owner',
  own_plant_refund: 'Daily repayment',
  own_plant_region_open: 'You can choose a more precise region. Leave it as it is?',
  own_plant_subsidy: 'Subsidy per kWh',
  own_plant_tilt_tip: 'The angle between the panels and the ground.',
  own_plant_type: 'Installation type',
  own_plant_type_tip: 'Where the panels are installed.',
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
  own_no_position: 'Your location could not be found. Please try again.',
  own_check_unavailable: 'The security check is not available right now.',
  own_no_navigation_app: 'There is no navigation app on this phone.',
  own_map_app_baidu: 'Baidu Maps',
  own_map_app_amap: 'Amap',
  own_map_app_google: 'Google Maps',
  own_map_app_tencent: 'Tencent Maps',
  own_map_app_apple: 'Apple Maps',
};

export type OwnTextKey = keyof typeof ownEn;
/** A new text shows in English until its language has it; a test tells which are missing. Chinese needs it at once. */
export type OwnTable = Partial<Record<OwnTextKey, string>>;
