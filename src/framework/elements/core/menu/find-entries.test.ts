import { expect, test, vi } from "vitest";
import type { UserSegment } from "@/records/users";
import { meant } from "./typed/meant";

/** By language, what people type who want something, a line for each thing, and their kind above. */
const typed = import.meta.glob<string>("./typed/*.txt", { query: "?raw", import: "default", eager: true });

/** The search of a page in a language, with all that the bank may offer. */
async function searchIn(language: string) {
  sessionStorage.setItem("user-locale", language);
  vi.resetModules();
  const { configuration } = await import("@/base-models/constants/constants");
  configuration.componentAccessControlEnabled = false;
  const { translate } = await import("@/resources/bundle");
  await Promise.all([translate("home"), translate("demand-deposits")]);
  const { finder } = await import("./find-entries");
  const { entriesToFind, menuOf } = await import("./menu-item");
  const { filterMenu } = await import("./filter-menu");
  return (segment: UserSegment) => {
    const find = finder(entriesToFind(segment, filterMenu(menuOf(segment), { fatcaCheckRequired: false, userData: {}, viewsOnly: false })));
    return (words: string) => find(words)[0]?.item.name ?? "nothing";
  };
}

test.each(Object.keys(typed).map((file) => file.slice(8, -4)))(
  "the search leads to what people want by what they type first, in %s",
  async (language) => {
    const search = await searchIn(language);
    const missed: string[] = [];
    for (const part of typed[`./typed/${language}.txt`]!.split("[").slice(1)) {
      const [segment, ...lines] = part.trim().split(/\]?\n/) as [UserSegment, ...string[]];
      const first = search(segment);
      for (const line of lines) {
        const [want, words = ""] = line.split(": ");
        const pages = meant[segment][want!]!.split(" ");
        for (const one of words.split(", "))
          if (!pages.includes(first(one))) missed.push(`${one}: ${first(one)}, not ${pages.join(" or ")}`);
      }
    }
    expect(missed).toEqual([]);
  },
  30_000,
);

test.each(Object.keys(typed).map((file) => file.slice(8, -4)))(
  "the search knows English and the words of buttons on a page in %s, and signs out who asks for just that",
  async (language) => {
    const first = (await searchIn(language))("RETAIL");
    const { nls } = await import("@/resources/nls/confirm-screen");
    const { nls: header } = await import("@/resources/nls/header");
    const { nls: card } = await import("@/components/demand-deposits/debit-cards.texts");
    const expected = {
      bill: "manage-bill-payments",
      "blok crad": "debit-card",
      loan: "loan-details",
      statement: "demand-deposit-transactions",
      FD: "td-open",
      [nls.confirm.actions.viewBills]: "manage-bill-payments",
      [card.buttons.blockCards]: "debit-card",
      [header.topProfile.labels.logout]: "logout",
      "please log me out": "logout",
      logou: "logout",
      logot: "logout",
      quiet: "nothing", // not mistyped for "quit"
    };
    expect(Object.fromEntries(Object.keys(expected).map((words) => [words, first(words)]))).toEqual(expected);
    for (const other of ["log", "sign", "sign off", "out", "fermer", "تسجيل", "बाहेर"]) expect(first(other)).not.toBe("logout");
  },
);

test("the search leads to a page whose label is typed, unless that says too little elsewhere", async () => {
  const search = await searchIn("en");
  const { entryLabel } = await import("./label");
  const { menuEntriesOf, menuOf } = await import("./menu-item");
  const { filterMenu } = await import("./filter-menu");
  for (const segment of ["RETAIL", "CORP", "CORPADMIN", "ADMIN"] as const) {
    const menu = filterMenu(menuOf(segment), { fatcaCheckRequired: false, userData: {}, viewsOnly: false });
    const labels = menuEntriesOf(menu).flatMap(({ item }) => (item.group || item.name.endsWith("-nominee-list") ? [] : entryLabel(item)));
    const first = search(segment);
    expect(labels.filter((label) => entryLabel({ name: first(label) }) !== label)).toEqual([]);
  }
});
