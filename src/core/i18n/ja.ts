/**
 * Three button texts; every other key falls back to Vietnamese.
 */
export const ja = {
  common: { ok: 'OK 🇯🇵', cancel: 'Cancel 🇯🇵', back: 'Back 🇯🇵' },
}
