import { Loader } from "@mantine/core";
import { createSpotlight, Spotlight } from "@mantine/spotlight";
import { IconSearch } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type KeyboardEvent, useEffect, useId, useMemo, useState } from "react";
import { showMessages } from "@/base-models/messages";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { useWindow } from "@/framework/elements/core/message-box/windows";
import { nls as texts } from "@/resources/nls/dashboard";
import { nls } from "@/resources/nls/header";
import { filterMenu } from "./filter-menu";
import { entryLabel } from "./label";
import { menuOptionSelect } from "./menu-dispatch";
import { entriesToFind, menuOf } from "./menu-item";
import { typedAhead } from "./typed-ahead";

type Words = typeof import("./find-entries");
type Languages = Awaited<ReturnType<typeof import("./languages").otherLanguages>>;

/**
 * The search, which starts again each time `opened` changes. The phrases for the pages are a lot of data, so they are loaded only now, and
 * those in other languages after them.
 */
export default observer(({ dashboard, opened }: { dashboard: DashboardModel; opened: number }) => {
  const [words, setWords] = useState<Words>();
  const [others, setOthers] = useState<Languages>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening is another try
  useEffect(() => {
    import("./find-entries").then(setWords, () => showMessages(null, [texts.notLoaded]));
  }, [opened]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening is another try
  useEffect(() => {
    if (words && !others?.length) words.otherLanguages().then(setOthers, () => setOthers([]));
  }, [words, opened]);
  const { fatcaCheckRequired, userData, viewsOnly } = dashboard;
  const { segment } = dashboard.appData;
  const find = useMemo(() => {
    if (!segment) return undefined;
    return words?.finder(entriesToFind(segment, filterMenu(menuOf(segment), { fatcaCheckRequired, userData, viewsOnly })), segment, others);
  }, [words, others, segment, fatcaCheckRequired, userData, viewsOnly]);
  return <Search key={opened} dashboard={dashboard} words={words} find={find} />;
});

interface Props {
  dashboard: DashboardModel;
  words?: Words;
  find?: ReturnType<Words["finder"]>;
}

function Search({ dashboard, words, find }: Props) {
  const [[store, { open, close }]] = useState(createSpotlight);
  useEffect(open, [open]);
  const [query, setQuery] = useState("");
  const [selected, setSelected] = useState(-1);
  /** Reads which entry is marked. The library marks it only after the key press, and doesn't report it. */
  const follow = () => void setTimeout(() => setSelected(store.getState().selected));
  const list = useId();
  const idOf = (at: number) => `${list}-${at}`;
  const answer = find?.(query);
  const found = answer?.slice(0, 8) ?? [];
  const ask = (text: string) => {
    setQuery(text);
    follow();
  };
  // The library marks an entry only when the user types or presses a key. The phrases may arrive after that, and change the results.
  useEffect(() => {
    const entries = found.flatMap((_, at) => document.getElementById(idOf(at)) ?? []);
    const at = entries.findIndex(({ dataset }) => dataset.selected);
    const marked = entries[at] ?? entries[0];
    if (!marked) return;
    marked.dataset.selected = "true";
    store.updateState((state) => ({ ...state, selected: entries.indexOf(marked) }));
    setSelected(entries.indexOf(marked));
  });
  /** True if the user pressed Enter before there were any results. */
  const [isHasty, setHasty] = useState(false);
  const hear = ({ key }: KeyboardEvent) => {
    setHasty(key === "Enter" && !!query && store.getState().selected < 0);
    follow();
  };
  const first = found[0]?.item;
  useEffect(() => {
    if (!isHasty || !first) return;
    setHasty(false);
    close();
    menuOptionSelect(first, dashboard);
  }, [isHasty, first, close, dashboard]);
  return (
    <Spotlight.Root
      store={store}
      query={query}
      onQueryChange={ask}
      shortcut={null}
      attributes={{ content: { "aria-label": nls.topProfile.labels.search } }}
    >
      <InFront onClose={close} />
      {/* The focus stays in the field, which tells screen readers the entry that the arrow keys have marked. */}
      <Spotlight.Search
        leftSection={<IconSearch size={18} />}
        rightSection={!answer && <Loader size="xs" />}
        placeholder={nls.topProfile.labels.search}
        onFocus={() => setQuery((typed) => typed + typedAhead())}
        onKeyDown={hear}
        aria-label={nls.topProfile.labels.search}
        role="combobox"
        aria-autocomplete="list"
        aria-expanded={found.length > 0}
        aria-controls={found.length ? list : undefined}
        aria-activedescendant={found[selected] && idOf(selected)}
      />
      {found.length > 0 && (
        <Spotlight.ActionsList id={list} role="listbox" aria-label={nls.topProfile.labels.search}>
          {found.map(({ item, way }, at) => (
            <Spotlight.Action
              key={item.name}
              ref={(button: HTMLButtonElement | null) => void (button && Object.assign(button, { id: idOf(at) }))}
              role="option"
              aria-selected={at === selected}
              highlightQuery
              label={entryLabel(item)}
              description={[way.map(entryLabel).join(" › "), words?.hintOf(item)].filter(Boolean).join(" · ")}
              onClick={() => void menuOptionSelect(item, dashboard)}
            />
          ))}
        </Spotlight.ActionsList>
      )}
      <div role="status">{answer && !found.length && <Spotlight.Empty>{words?.nothingFound}</Spotlight.Empty>}</div>
    </Spotlight.Root>
  );
}

/** Makes the search a window like any other: Back closes it, errors appear in it, and notices wait. */
const InFront = ({ onClose }: { onClose: () => void }) => <MessageBox place={useWindow(onClose)} />;
