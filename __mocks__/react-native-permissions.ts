export const check = jest.fn(async () => 'denied');
export const request = jest.fn(async () => 'granted');
