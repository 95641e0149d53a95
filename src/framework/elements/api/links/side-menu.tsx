import { Anchor, NavLink } from "@mantine/core";
import { IconChevronRight } from "@tabler/icons-react";
import { device } from "@/base-models/device";
import { NamedComponent, type ViewState } from "@/framework/component";
import { type ComponentParams, fromAddress, type Screen, screen, viewModel } from "@/framework/screen";
import { canOpen } from "./offered";
import styles from "./side-menu.module.css";

interface SideMenuItem {
  /** The item's name in an address. */
  id: string;
  label: string;
  component: string;
  /** The component's family. */
  module: string;
  /** The component's parameters. */
  data?: object;
}

interface Menu {
  header: string;
  /** The label of the link that leads back to the home. */
  back: string;
  items: readonly SideMenuItem[];
  /** The ID of the item that is chosen if the address names none. */
  first: string;
}

/** Creates a screen with a list of other screens. The chosen one is shown next to the list or, on a small device, as a page of its own. */
export const sideMenuScreen = (menu: Menu): Screen => fromAddress({ sideMenuOption: /\w+/ }, sideMenu(menu));

const sideMenu = ({ header, back, items, first }: Menu): Screen =>
  screen(
    ({ params, dashboard }: ComponentParams<{ sideMenuOption?: string }>) => {
      const offered = items.filter(({ component, module }) => canOpen(component, module));
      return viewModel({
        offered,
        selectedSideMenuItem: "",
        /** The states of the screens. The user finds each as they left it. */
        holders: new Map<string, ViewState>(items.map(({ id }) => [id, {}])),

        get shown() {
          return offered.find(({ id }) => id === this.selectedSideMenuItem);
        },
        opened() {
          dashboard.headerName = header;
          if (device.small || this.selectedSideMenuItem) return;
          const begins = offered.find(({ id }) => id === first) ?? offered[0];
          this.selectedSideMenuItem = params.sideMenuOption ?? begins?.id ?? "";
        },
        choose({ id, component, module, data = {} }: SideMenuItem) {
          if (!device.small) {
            if (id !== this.selectedSideMenuItem) dashboard.headerName = header; // until the chosen screen sets its own
            this.selectedSideMenuItem = id;
            return;
          }
          return dashboard.loadNamed(`${module}/${component}`, data, this);
        },
      });
    },
    (vm, dashboard) => (
      <div className={styles.menu}>
        {/* If a phone is turned upright, the screen next to the list stays, and the list is hidden. */}
        {!(device.small && vm.shown) && (
          <nav aria-label={header}>
            {vm.offered.map((item) => (
              <NavLink
                key={item.id}
                component="button"
                type="button"
                label={item.label}
                rightSection={device.small && <IconChevronRight size={18} aria-hidden />}
                active={vm.shown === item}
                aria-current={vm.shown === item ? "page" : undefined}
                onClick={() => vm.choose(item)}
              />
            ))}
          </nav>
        )}
        {vm.shown && (
          <div>
            <NamedComponent
              name={vm.shown.component}
              family={vm.shown.module}
              params={vm.shown.data}
              rootModel={vm}
              holder={vm.holders.get(vm.shown.id)}
            />
          </div>
        )}
        {!device.small && dashboard.appData.segment === "RETAIL" && (
          <Anchor component="button" type="button" className={styles.leave} onClick={() => dashboard.switchModule()}>
            {back}
          </Anchor>
        )}
      </div>
    ),
  );
