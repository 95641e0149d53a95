import { handoff, QueryParams } from "@/base-models/page";
import { locateComponent } from "@/framework/component";
import type { Screen } from "@/framework/screen";
import type { Home } from "@/framework/view-model/generic-view-model";

const codeOf = async ({ name, family }: Home) => (await locateComponent(name, family).catch(() => undefined))?.screen;

/** The screen, and its module, that shows a payment which a merchant has passed on. Its customers come to the bank only for this. */
export const payment = "epi-transaction";

/** Returns the screen that the address names. Undefined if there is none, or if links may not open it. */
export async function askedFor(isSignedIn: boolean): Promise<Home | undefined> {
  const { module, homeComponent, homeModule } = QueryParams.get();
  const [name, family] = isSignedIn && module === payment ? [payment, payment] : [homeComponent, homeModule];
  const home = name && family ? { name, family } : undefined;
  return home && (await codeOf(home))?.fromAddress && home;
}

/** Returns the parameters for a home component: those that it accepts from the address, and what the previous page has passed on. */
export async function homeParams(home: Home, query: Record<string, string>): Promise<object> {
  return { ...taken(await codeOf(home), query), sessionStorageData: handoff() };
}

/** Returns the part of a link that stays in the address, so that the page can be reloaded. It's empty if the screen isn't reloadable. */
export async function lasting(home: Home, query: Record<string, string>): Promise<Record<string, string>> {
  const code = await codeOf(home);
  return code?.reloadable ? { homeModule: home.family, homeComponent: home.name, ...taken(code, query) } : {};
}

function taken(code: Screen | undefined, query: Record<string, string>): Record<string, string> {
  const fitting = Object.entries(code?.fromAddress ?? {}).filter(([name, pattern]) => {
    const value = query[name];
    return value !== undefined && pattern.exec(value)?.[0] === value;
  });
  return Object.fromEntries(fitting.map(([name]) => [name, query[name]!]));
}
