import { createSpotlight, Spotlight } from "@mantine/spotlight";
import { IconSearch } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useEffect, useId, useMemo, useState } from "react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { nls } from "@/resources/nls/header";
import { filterMenu } from "./filter-menu";
import { finder } from "./find-entries";
import { entryLabel } from "./label";
import { menuOptionSelect } from "./menu-dispatch";
import { entriesToFind, menuOf } from "./menu-item";
import { menuHints, searchTexts } from "./other-words";
import { typedAhead } from "./typed-ahead";

const [store, { open }] = createSpotlight();

export default observer(({ dashboard, opened }: { dashboard: DashboardModel; opened: number }) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each asking opens it anew
  useEffect(open, [opened]);
  const [query, setQuery] = useState("");
  const { fatcaCheckRequired, userData, viewsOnly } = dashboard;
  const { segment } = dashboard.appData;
  const find = useMemo(() => {
    if (!segment) return () => [];
    return finder(entriesToFind(segment, filterMenu(menuOf(segment), { fatcaCheckRequired, userData, viewsOnly })), segment);
  }, [segment, fatcaCheckRequired, userData, viewsOnly]);
  const [selected, setSelected] = useState(-1);
  /** The library marks an entry once it has heard the key, and tells nobody. */
  const follow = () => void setTimeout(() => setSelected(store.getState().selected));
  const list = useId();
  const idOf = (at: number) => `${list}-${at}`;
  const found = find(query).slice(0, 8);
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
          {found.map(({ item, way }, at) => (
            <Spotlight.Action
              key={item.name}
              ref={(button: HTMLButtonElement | null) => void (button && Object.assign(button, { id: idOf(at) }))}
              role="option"
              aria-selected={at === selected}
              highlightQuery
              label={entryLabel(item)}
              description={[way.map(entryLabel).join(" › "), menuHints[item.name]].filter(Boolean).join(" · ")}
              onClick={() => void menuOptionSelect(item, dashboard)}
            />
          ))}
        </Spotlight.ActionsList>
      )}
      <div role="status">{!found.length && <Spotlight.Empty>{searchTexts.nothing}</Spotlight.Empty>}</div>
    </Spotlight.Root>
  );
});
