export { GooglePage as GoogleClient } from './GooglePage';
