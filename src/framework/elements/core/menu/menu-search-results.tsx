import { createSpotlight, Spotlight, type SpotlightActionData } from "@mantine/spotlight";
import { IconSearch } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useEffect, useMemo } from "react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { bundle } from "@/resources/bundle";
import { nls } from "@/resources/nls/header";
import { filterMenu } from "./filter-menu";
import { labelOf } from "./label";
import { menuOptionSelect } from "./menu-dispatch";
import { entriesOf, menuOf } from "./menu-item";

const texts = bundle("menu-search", { nothing: "Nothing found. Try another word." });

const [store, { open }] = createSpotlight();

/** The better an entry fits, the lower: its label begins so, one of its words does, it holds the text, its group does. */
function rank(query: string, { label = "", description = "" }: SpotlightActionData): number {
  const [name, group] = [label.toLowerCase(), description.toLowerCase()];
  if (name.startsWith(query)) return 0;
  if (name.includes(` ${query}`)) return 1;
  if (name.includes(query)) return 2;
  return `${group} ${name}`.includes(query) || query.split(/\s+/).every((word) => `${group} ${name}`.includes(word)) ? 3 : 4;
}

const fitting = (query: string, all: SpotlightActionData[]) =>
  all
    .map((action) => ({ action, at: query ? rank(query, action) : 0 }))
    .filter(({ at }) => at < 4)
    .sort((a, b) => a.at - b.at)
    .map(({ action }) => action);

export default observer(({ dashboard, opened }: { dashboard: DashboardModel; opened: number }) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each asking opens it anew
  useEffect(open, [opened]);
  const { fatcaCheckRequired, userData } = dashboard;
  const { segment } = dashboard.appData;
  const actions = useMemo(
    () =>
      segment
        ? entriesOf(filterMenu(menuOf(segment), { fatcaCheckRequired, userData })).map(({ item, way }) => ({
            id: item.name,
            label: labelOf(item),
            description: way.map(labelOf).join(" › "),
            onClick: () => void menuOptionSelect(item, dashboard),
          }))
        : [],
    [segment, fatcaCheckRequired, userData, dashboard],
  );
  return (
    <Spotlight
      store={store}
      actions={actions}
      filter={(query, all) => {
        const wanted = query.trim().toLowerCase();
        const found = fitting(wanted, all as SpotlightActionData[]);
        return found.length ? found : fitting(wanted.replace(/s\b/g, ""), all as SpotlightActionData[]); // "Goals" are under "Goal"
      }}
      limit={8}
      highlightQuery
      nothingFound={texts.nothing}
      shortcut={null}
      searchProps={{
        leftSection: <IconSearch size={18} />,
        placeholder: nls.topProfile.labels.search,
        "aria-label": nls.topProfile.labels.search,
      }}
    />
  );
});
