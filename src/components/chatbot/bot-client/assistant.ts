/** The chat's own library. A bank that has an assistant puts it beside the app's files. */
interface Assistant {
  init(settings: { appId: string; embedded: boolean }): void;
  render(place: HTMLElement): void;
}

export const loadAssistant = (): Promise<Assistant> => import(/* @vite-ignore */ `${location.origin}/bot/botMin.js`);
