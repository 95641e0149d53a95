/** The library of the bank's chat assistant. A bank that has one adds it to the app's files as `bot/botMin.js`. */
interface Assistant {
  init(settings: { appId: string; embedded: boolean }): void;
  render(place: HTMLElement): void;
}

export const loadAssistant = (): Promise<Assistant> => import(/* @vite-ignore */ `${location.origin}/bot/botMin.js`);
