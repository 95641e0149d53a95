import { handoff, QueryParams } from "@/base-models/page";
import { locateComponent } from "@/framework/component";
import type { Screen } from "@/framework/screen";
import type { Home } from "@/framework/view-model/generic-view-model";

const codeOf = async ({ name, family }: Home) => (await locateComponent(name, family).catch(() => undefined))?.screen;

/** Shows what a merchant has handed to the bank. Its customer comes for nothing else. */
export const payment = "epi-transaction";

/** The screen that the address names, if it lets links open it. */
export async function askedFor(isSignedIn: boolean): Promise<Home | undefined> {
  const { module, homeComponent, homeModule } = QueryParams.get();
  const [name, family] = isSignedIn && module === payment ? [payment, payment] : [homeComponent, homeModule];
  const home = name && family ? { name, family } : undefined;
  return home && (await codeOf(home))?.fromAddress && home;
}

/** What a home component is opened with: what it takes from the address, and what the page before has handed on. */
export async function homeParams(home: Home, query: Record<string, string>): Promise<object> {
  return { ...taken(await codeOf(home), query), sessionStorageData: handoff() };
}

/** What the address keeps of the link to a screen. */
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
