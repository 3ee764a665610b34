import { version } from '../../package.json'

/** The application parameters, asked for by their code. */
export const parameters = (): Record<string, string> => ({
  'google.enable': 'true',
  'google.client_id.android': 'local-google-client',
  mobile_cache_contract: '5',
  MOBILE_APP_VERSION: version,
  MERGE_APP_VERSION: version,
  MOBILE_APP_MIGRATION: JSON.stringify({ enabled: false, force: false, message: '', androidUrl: '', iosUrl: '' }),
  config_time_resend_otp: '10',
  otp_validity_period: '300',
  negotiate_max_file: '3',
  negotiate_max_capacity: String(5 * 1024 * 1024),
})
