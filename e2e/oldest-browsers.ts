import data, { type BrowserName, type Identifier } from "@mdn/browser-compat-data/forLegacyNode";
import type { BrowserContext } from "@playwright/test";
import { oldestBrowsers } from "../scripts/vite/oldest-browsers.ts";

const oldest = oldestBrowsers.map((browser) => {
  const [, name, version] = /(\D+)(.+)/.exec(browser)!;
  return { name: (name === "ios" ? "safari_ios" : name) as BrowserName, version: Number(version) };
});

/** True if one of the oldest supported browsers lacks the feature. */
const isLacking = ({ __compat: about }: Identifier) =>
  !!about &&
  oldest.some(({ name, version }) => {
    const ways = [about.support[name]!].flat().filter((way) => !way.flags && !way.prefix && !way.alternative_name);
    return !ways.some(({ version_added: since }) => Number.parseFloat(`${since}`.replace("≤", "")) <= version);
  });

const known = Object.entries<Identifier>({ ...data.javascript.builtins, ...data.api });

/** The features that such a browser lacks, as pairs of owner and member. Global ones belong to `globalThis`. */
const lacking = known.flatMap(([owner, members]) => {
  if (isLacking(members)) return [["globalThis", owner]];
  const gone = Object.entries<Identifier>(members).filter(([, member]) => isLacking(member));
  return gone.map(([member]) => [owner === "Window" ? "globalThis" : owner, member]);
});

/** Removes from the pages what one of the oldest supported browsers lacks, so that journeys notice if the app needs it. */
export const growOld = (context: BrowserContext) =>
  context.addInitScript((members) => {
    for (const [owner, member] of members as [keyof typeof globalThis, string][]) {
      const place = globalThis[owner];
      const isStatic = member.endsWith("_static");
      if (place) Reflect.deleteProperty(isStatic ? place : (place.prototype ?? place), member.replace("_static", ""));
    }
  }, lacking);
