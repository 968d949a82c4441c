import { configure } from '@testing-library/react-native';

// The library only waits a second, and that is too short on a busy machine.
configure({ asyncUtilTimeout: 10_000 });
