/** The network that the phone is on. What the system does not tell is empty. */
export type WifiReading = { connected: boolean; ssid: string; bssid: string };

export const noWifi: WifiReading = { connected: false, ssid: '', bssid: '' };
