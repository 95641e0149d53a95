import { ActionIcon, Kbd, UnstyledButton } from "@mantine/core";
import { useHotkeys, useWindowEvent } from "@mantine/hooks";
import { IconSearch } from "@tabler/icons-react";
import { useState } from "react";
import { lazyComponent } from "@/framework/component";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { nls } from "@/resources/nls/header";
import styles from "./menu-search.module.css";
import { typeAhead } from "./typed-ahead";

const Results = lazyComponent(() => import("./menu-search-results"));

const { labels } = nls.topProfile;

const opensSearch = "menu-search";

/** Opens the search from any place of the page. */
export const openMenuSearch = (): unknown => window.dispatchEvent(new Event(opensSearch));

/** Shows the buttons that open the search of the menu. Ctrl+K and "/" open it, too. */
export function MenuSearch({ dashboard }: { dashboard: DashboardModel }) {
  const [opened, setOpened] = useState(0);
  const open = () => {
    typeAhead(); // keeps what fast users type before the field is there
    setOpened((times) => times + 1);
  };
  useWindowEvent(opensSearch, open);
  useHotkeys([["mod+K", open]], []); // inside a field, too
  useHotkeys([["/", open]]);
  return (
    <>
      <UnstyledButton className={styles.wide} onClick={open}>
        <IconSearch size={16} aria-hidden />
        {labels.search}
        <Kbd size="xs" aria-hidden>
          /
        </Kbd>
      </UnstyledButton>
      <ActionIcon className={styles.narrow} variant="subtle" color="gray" size="lg" aria-label={labels.search} onClick={open}>
        <IconSearch />
      </ActionIcon>
      {opened > 0 && <Results dashboard={dashboard} opened={opened} />}
    </>
  );
}
