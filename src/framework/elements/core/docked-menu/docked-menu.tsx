/*
 * Fetches a list of links once and shows a button for those that the user's own menu contains too.
 * Until the list has arrived, or if it can't be fetched, there are no entries and hence no button.
 * A choice in the popup comes back to changePage, which switches the module or loads a component.
 */
import { ActionIcon } from "@mantine/core";
import { IconApps } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useEffect, useMemo, useState } from "react";
import { baseService } from "@/base-models/service-base";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { mayOpenEntry } from "@/framework/elements/core/menu/filter-menu";
import { menuEntriesOf, menuOf } from "@/framework/elements/core/menu/menu-item";
import { lazyPopup, type PressedButton } from "@/framework/lazy-popup";
import { findComponent } from "@/framework/registry";
import { nls } from "./texts";

export interface DockedEntry {
  label: keyof typeof nls.labels;
  isModule?: boolean;
  /** The module to switch to; without one the user's own home. */
  module?: string;
  /** The component to open. */
  showDetailsParams?: { id: string; module: string; params: object };
}

const fetchEntries = (): Promise<{ menuItems: DockedEntry[] }> => baseService.fetchJSON({ url: "docked-menu-items" });

export const dockedButton: PressedButton = (onClick, ref) => (
  <ActionIcon
    ref={ref}
    variant="subtle"
    color="gray"
    size="lg"
    aria-label={nls.expandDockedButton}
    aria-haspopup="menu"
    title={nls.expandDockedButton}
    onClick={onClick}
  >
    <IconApps />
  </ActionIcon>
);

const Entries = lazyPopup(() => import("./entries"), dockedButton);

/** Shows a button that opens links to the most used places. */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const [entries, setEntries] = useState<DockedEntry[]>([]);
  useEffect(() => {
    fetchEntries().then(
      ({ menuItems }) => setEntries(menuItems),
      () => {},
    );
  }, []);
  const changePage = async ({ isModule, module, showDetailsParams }: DockedEntry) => {
    await dashboard.onDockedMenuSelect();
    // isModule takes precedence, even if the entry also has showDetailsParams.
    if (isModule || !showDetailsParams) return dashboard.switchModule(module ?? dashboard.currentRole);
    const { id, module: family, params } = showDetailsParams;
    dashboard.loadNamed(`${family}/${id}`, params);
  };
  // While the segment is unknown, the set below is empty, and only entries without a name pass the
  // filter.
  const { segment } = dashboard.appData;
  /** The names of the entries in the user's own menu. The docked menu offers nothing else, even if the user may open it. */
  const menu = useMemo(() => new Set(segment && menuEntriesOf(menuOf(segment)).map(({ item }) => item.component ?? item.name)), [segment]);
  const offered = entries.filter(({ module, showDetailsParams: to }) => {
    // An entry that names neither a component nor a module leads to the user's home, so it is kept
    // for everyone.
    const name = to?.id ?? module;
    if (!name) return true;
    if (!menu.has(name)) return false;
    // A component must also be registered in the family that the entry states, whereas a module is
    // only checked for the right to open it.
    return to ? findComponent(name, to.module) && mayOpenEntry({ name, module: to.module }) : mayOpenEntry({ name, type: "MODULE" });
  });
  // The entry for home passes for everyone and may be the only one left, so the button needs at
  // least two.
  if (offered.length < 2 || !dashboard.fabRequired || !dashboard.showDockedMenu) return null;
  return <Entries entries={offered} onChoose={changePage} />;
});
