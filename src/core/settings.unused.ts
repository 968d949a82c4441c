import { slots } from './settings';

export const getLanguage = () => slots.language;
