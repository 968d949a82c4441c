/** Ways to estimate the consumption of a house. */
const SmartLoadMethodType = {
  BASE_METER: { type: 1, key: 'BASE_METER', title: 'smart_mode_calculate_method_1' },
  BASE_SOCKET: { type: 2, key: 'BASE_SOCKET', title: 'smart_mode_calculate_method_2' },
  BASE_USER: { type: 3, key: 'BASE_USER', title: 'smart_mode_calculate_method_3' },
} as const;
export const getSmartLoadMethodTypeList = () => Object.values(SmartLoadMethodType);
