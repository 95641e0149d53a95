import { createSpotlight, Spotlight, type SpotlightActionData } from "@mantine/spotlight";
import { IconSearch } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useEffect, useId, useMemo, useState } from "react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import type { UserSegment } from "@/records/users";
import { bundle } from "@/resources/bundle";
import { nls } from "@/resources/nls/header";
import { byEar } from "./by-ear";
import { filterMenu } from "./filter-menu";
import { entryLabel } from "./label";
import { menuOptionSelect } from "./menu-dispatch";
import { menuEntriesOf, menuOf } from "./menu-item";
import { menuHints, otherWords } from "./other-words";
import { typedAhead } from "./typed-ahead";

const texts = bundle("menu-search", {
  nothing: "Nothing found. Try another word.",
  /** Words that tell nothing of what is looked for. */
  small:
    "a an and am are at can did do for from he her his how i in is it me my of on our she some the their they this to two three was we what when where with you your",
});

/** Stands between the groups that lead to an entry and what there is to be found. */
const between = " · ";

const [store, { open }] = createSpotlight();

const small = new Set(byEar(texts.small).split(" "));

/** Vowels that stand at a letter are a part of its word. */
const wordsOf = (text: string) => text.split(/[^\p{L}\p{M}\p{N}]+/u);

const tellingWords = (text: string) => wordsOf(text).filter((word) => word && !small.has(word));

/** "Goals" are under "Goal", "spending" under "Spend". */
const stemsOf = (text: string) => tellingWords(text).map((word) => (word.length > 4 ? word.replace(/(ing|ed|s)$/, "") : word));

/** "pay" isn't meant by those who look for payments, while "recei" is on its way to "receipt". */
const meant = (word: string, stem: string) => word === stem || (stem.length > 3 && word.startsWith(stem));

/** The better an entry fits, the lower. */
function rank(query: string, { label = "", description = "", keywords = "" }: SpotlightActionData): number {
  const [name, group, called] = [label, description.split(between)[0]!, String(keywords)].map(byEar) as [string, string, string];
  const groups = group.split(" › ");
  const wanted = stemsOf(query);
  const all = (fits: (stem: string) => boolean) => wanted.length > 0 && wanted.every(fits);
  if (name === query || called === query) return groups.includes(query) ? -1 : 0;
  // begins so, is called so by people, or stands in the group of this name
  if (name.startsWith(query) || groups.includes(query) || all((stem) => wordsOf(called).some((word) => meant(word, stem)))) return 1;
  if (name.includes(` ${query}`)) return 2;
  if (name.includes(query)) return 3;
  if (`${group} ${name}`.includes(query) || all((stem) => `${group} ${name}`.includes(stem))) return 4;
  return all((stem) => wordsOf(`${group} ${name} ${called}`).some((word) => word.startsWith(stem))) ? 5 : 6;
}

/** How much an entry is one that people ask for: in just these words, first of all in those that stand first, in words of their own, or not. */
function scoreOf(query: string, { keywords }: SpotlightActionData): number {
  if (!keywords) return 2;
  const called = wordsOf(byEar(String(keywords)));
  const places = tellingWords(query).map((word) => called.indexOf(word));
  return places.includes(-1) ? 1 : Math.max(0, ...places) / called.length;
}

const isAbout = ({ label = "", description = "", keywords = "" }: SpotlightActionData, stem: string) =>
  wordsOf(byEar(`${label} ${description.split(between)[0]} ${keywords}`)).some((word) => word.startsWith(stem));

/** Where nothing is about all that was typed: what is about some of it. The fewer entries a word has, the more it tells. */
function closestEntries(query: string, all: SpotlightActionData[]): SpotlightActionData[] {
  const weights = new Map<SpotlightActionData, number>();
  for (const stem of stemsOf(query).filter(({ length }) => length > 2)) {
    const found = all.filter((action) => isAbout(action, stem));
    for (const action of found) weights.set(action, (weights.get(action) ?? 0) + 1 / found.length);
  }
  return [...weights].sort(([, a], [, b]) => b - a).map(([action]) => action);
}

function fitting(query: string, all: SpotlightActionData[]): SpotlightActionData[] {
  if (!query) return all;
  const isIn = ({ description = "" }: SpotlightActionData) => byEar(description.split(between)[0]!).split(" › ").includes(query);
  // Who looks for term deposits means them, not the nominees of term deposits: a group goes before an entry of its name elsewhere.
  const group = all.some(isIn);
  const found = all
    .map((action) => ({
      action,
      at: group && isIn(action) ? Math.min(rank(query, action), -0.5) : rank(query, action),
      asked: scoreOf(query, action),
    }))
    .filter(({ at }) => at < 6)
    .sort((a, b) => a.at - b.at || a.asked - b.asked);
  return found.length ? found.map(({ action }) => action) : closestEntries(query, all);
}

/** What waits for an approver stands on his home. */
const homeOf = (segment: UserSegment): ReturnType<typeof menuEntriesOf> =>
  segment === "RETAIL" ? [] : [{ item: { name: "DASHBOARD" }, way: [] }];

export default observer(({ dashboard, opened }: { dashboard: DashboardModel; opened: number }) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each asking opens it anew
  useEffect(open, [opened]);
  const [query, setQuery] = useState("");
  const { fatcaCheckRequired, userData, viewsOnly } = dashboard;
  const { segment } = dashboard.appData;
  const actions = useMemo(
    () =>
      segment
        ? [...homeOf(segment), ...menuEntriesOf(filterMenu(menuOf(segment), { fatcaCheckRequired, userData, viewsOnly }))].map(
            ({ item, way }) => ({
              id: item.name,
              label: entryLabel(item),
              description: [way.map(entryLabel).join(" › "), menuHints[item.name]].filter(Boolean).join(between),
              keywords: otherWords[item.name],
              onClick: () => void menuOptionSelect(item, dashboard),
            }),
          )
        : [],
    [segment, fatcaCheckRequired, userData, viewsOnly, dashboard],
  );
  const [selected, setSelected] = useState(-1);
  /** The library marks an entry once it has heard the key, and tells nobody. */
  const follow = () => void setTimeout(() => setSelected(store.getState().selected));
  const list = useId();
  const idOf = (at: number) => `${list}-${at}`;
  const found = fitting(byEar(query.trim()), actions).slice(0, 8);
  const ask = (text: string) => {
    setQuery(text);
    follow();
  };
  return (
    <Spotlight.Root store={store} query={query} onQueryChange={ask} shortcut={null}>
      {/* The focus stays in the field, which tells what the arrows have marked. */}
      <Spotlight.Search
        leftSection={<IconSearch size={18} />}
        placeholder={nls.topProfile.labels.search}
        onFocus={() => setQuery((begun) => begun + typedAhead())}
        onKeyDown={follow}
        aria-label={nls.topProfile.labels.search}
        role="combobox"
        aria-autocomplete="list"
        aria-expanded={found.length > 0}
        aria-controls={found.length ? list : undefined}
        aria-activedescendant={found[selected] && idOf(selected)}
      />
      {found.length > 0 && (
        <Spotlight.ActionsList id={list} role="listbox" aria-label={nls.topProfile.labels.search}>
          {found.map(({ id, keywords: _, ...entry }, at) => (
            <Spotlight.Action
              key={id}
              ref={(button: HTMLButtonElement | null) => void (button && Object.assign(button, { id: idOf(at) }))}
              role="option"
              aria-selected={at === selected}
              highlightQuery
              {...entry}
            />
          ))}
        </Spotlight.ActionsList>
      )}
      <div role="status">{!found.length && <Spotlight.Empty>{texts.nothing}</Spotlight.Empty>}</div>
    </Spotlight.Root>
  );
});
