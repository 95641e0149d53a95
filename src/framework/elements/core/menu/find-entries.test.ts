/*
 * Measures how often the menu's search puts the right page first, using tables of typed phrases
 * for each language. `searchIn` loads the modules anew for one language and returns a function
 * that makes a search for a user segment; `outcomeOf` sends a table through it and collects the
 * misses. Known phrases must all succeed, while the other tables may miss a limited share. Modules
 * that a test imports later are the ones that `searchIn` loaded last, so they have the same
 * language as the search.
 */
import { beforeAll, describe, expect, test, vi } from "vitest";
import type { UserSegment } from "@/records/users";

/** The phrases that people type for each page, by language. */
const typed = import.meta.glob<string>("./typed/*.txt", { query: "?raw", import: "default", eager: true });
/** Further phrases of this kind, which the search doesn't know. */
const unseen = import.meta.glob<string>("./typed/unseen/*.txt", { query: "?raw", import: "default", eager: true });

/** Returns the search of a page in a language, with everything that a bank may offer. */
async function searchIn(language: string) {
  // Has to come before the imports, since `languages.ts` builds `ownLanguage` just once, while it
  // loads.
  sessionStorage.setItem("user-locale", language);
  vi.resetModules();
  const { configuration } = await import("@/base-models/constants/constants");
  configuration.componentAccessControlEnabled = false;
  const { translate } = await import("@/resources/bundle");
  await Promise.all([translate("home"), translate("demand-deposits")]);
  const { finder, otherLanguages } = await import("./find-entries");
  const { entriesToFind, menuOf } = await import("./menu-item");
  const { filterMenu } = await import("./filter-menu");
  // Without the other languages, `finder` returns undefined for texts that the page's language
  // doesn't fully cover, and these would be counted as "nothing".
  const others = await otherLanguages();
  return (segment: UserSegment) => {
    const find = finder(
      entriesToFind(segment, filterMenu(menuOf(segment), { fatcaCheckRequired: false, userData: {}, viewsOnly: false })),
      segment,
      others,
    );
    return (words: string) => find(words)?.[0]?.item.name ?? "nothing";
  };
}

/** Returns the number of phrases in a table, and those that don't find their page first. */
function outcomeOf(search: Awaited<ReturnType<typeof searchIn>>, table: string) {
  const missed: string[] = [];
  let all = 0;
  // A table consists of sections such as `[CORP]`, followed by lines such as `loans td-open: fd,
  // loan`. That line counts as two phrases, and either page may come first for each. `trim` drops
  // the blank lines after a section, as a blank line would count as an empty phrase and be missed.
  for (const part of table.split("[").slice(1)) {
    const [segment, ...lines] = part.trim().split(/\]?\n/) as [UserSegment, ...string[]];
    const first = search(segment);
    for (const line of lines) {
      const [pages = "", words = ""] = line.split(": ");
      for (const one of words.split(", ")) {
        all++;
        if (!pages.split(" ").includes(first(one))) missed.push(`${one}: ${first(one)}, not ${pages}`);
      }
    }
  }
  return { all, missed };
}

// Cuts `./typed/` and `.txt` off, so `./typed/en.txt` becomes `en`.
describe.each(Object.keys(typed).map((file) => file.slice(8, -4)))("the search in %s", (language) => {
  let search: Awaited<ReturnType<typeof searchIn>>;
  beforeAll(async () => {
    search = await searchIn(language);
  }, 30_000);

  test("finds the right page first for each phrase that it knows", () =>
    expect(outcomeOf(search, typed[`./typed/${language}.txt`]!).missed).toEqual([]));

  test("does so for at least three quarters of the phrases that it doesn't know", () => {
    const { all, missed } = outcomeOf(search, unseen[`./typed/unseen/${language}.txt`]!);
    // Of 40 phrases, 9 may be missed (0.225), but not 10. The message lists the misses.
    expect(missed.length / all, missed.join("\n")).toBeLessThan(0.25);
  });

  test("also finds pages for companies by the phrases of customers, if both have the page", async () => {
    const { menuEntriesOf, menuOf } = await import("./menu-item");
    const pages = menuEntriesOf(menuOf("CORP")).map(({ item }) => item.name);
    // The customers' section has to be the first in the file. Its heading is dropped by the filter
    // below, as it isn't the name of a page, and `[CORP]` takes its place. A line stays if the
    // first of its pages is in the companies' menu.
    const [customers = ""] = typed[`./typed/${language}.txt`]!.split("\n\n");
    const ofBoth = customers.split("\n").filter((line) => pages.includes(line.split(/[ :]/)[0]!));
    const { all, missed } = outcomeOf(search, ["[CORP]", ...ofBoth].join("\n"));
    expect(missed.length / all, missed.join("\n")).toBeLessThan(0.1);
  });

  test("finds a page by its label, unless the label is unclear outside its group", async () => {
    const { entryLabel } = await import("./label");
    const { menuEntriesOf, menuOf } = await import("./menu-item");
    const { filterMenu } = await import("./filter-menu");
    for (const segment of ["RETAIL", "CORP", "CORPADMIN", "ADMIN"] as const) {
      const menu = filterMenu(menuOf(segment), { fatcaCheckRequired: false, userData: {}, viewsOnly: false });
      const labels = menuEntriesOf(menu).flatMap(({ item }) =>
        item.group || /-nominee-list$|^(card-statement|create-move-money)$/.test(item.name) ? [] : entryLabel(item),
      );
      const first = search(segment);
      // Compares labels rather than names, so that either page will do if two have the same label.
      expect(labels.filter((label) => entryLabel({ name: first(label) }) !== label)).toEqual([]);
    }
  });

  test("understands English and the labels of buttons, and offers to log out only to users who ask for just that", async () => {
    const first = search("RETAIL");
    const { nls } = await import("@/resources/nls/confirm-screen");
    const { nls: header } = await import("@/resources/nls/header");
    const { nls: card } = await import("@/components/demand-deposits/debit-cards.texts");
    // The computed keys are labels in the language under test, while the plain ones are English
    // and have to work in each language.
    const expected = {
      bill: "manage-bill-payments",
      "blok crad": "debit-card",
      loan: "loan-details",
      statement: "demand-deposit-transactions",
      FD: "td-open",
      "auto pay": "auto-pay",
      "account details": "demand-deposit-details",
      [nls.confirm.actions.viewBills]: "manage-bill-payments",
      [card.buttons.blockCards]: "debit-card",
      [header.topProfile.labels.logout]: "logout",
      "please log me out": "logout",
      logou: "logout",
      logot: "logout",
      quiet: "nothing", // isn't taken for a misspelt "quit"
      xyz: "nothing",
    };
    expect(Object.fromEntries(Object.keys(expected).map((words) => [words, first(words)]))).toEqual(expected);
    // Slips and unfinished words count as logging out only from five letters on, as in "logou".
    // Shorter ones such as "log" have to equal a whole phrase.
    for (const other of ["log", "sign", "sign off", "out", "fermer", "تسجيل", "बाहेर"]) expect(first(other)).not.toBe("logout");
  });
});

test("the name of a section, or most of it, leads to the section's home", async () => {
  const search = await searchIn("en");
  expect(["Wealth Management", "loans"].map(search("RETAIL"))).toEqual(["mutual-funds", "loans"]);
  // "supply chain" is just the beginning of a section's label. `isSection` accepts that because
  // the text has more than one word.
  expect(["Virtual Account Management", "supply chain"].map(search("CORP"))).toEqual([
    "virtual-account-management",
    "supply-chain-finance",
  ]);
  const inHindi = await searchIn("hi");
  expect(inHindi("RETAIL")("पैसे ट्रांसफ़र"), "the wallet is only a part of that section").toBe("payments-money-transfer");
});

test("phrases in another language than the page's mostly find the right page, also if they are typed on a Latin keyboard", async () => {
  const search = await searchIn("en");
  const missed = Object.entries(unseen).map(([file, table]) => {
    const { all, missed } = outcomeOf(search, table);
    // The limit applies to each table separately, so that good results in one language can't make
    // up for bad ones in another.
    return missed.length / all < 0.25 ? [] : [file, ...missed];
  });
  expect(missed.flat()).toEqual([]);
});
