import { call } from './client';

export const postForm = call({ method: 'POST', body: 'FORM' });
