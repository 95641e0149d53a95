/*
 * Lists the docked entries in a dropdown that hangs from the shared docked button. The open state
 * comes from `useOpening`, and the menu reports its own changes back to it. A chosen entry goes
 * back whole through `onChoose`, so the caller decides what it leads to.
 */
import { Menu } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { useOpening } from "@/framework/lazy-popup";
import { type DockedEntry, dockedButton } from "./docked-menu";
import { nls } from "./texts";

interface Props {
  entries: DockedEntry[];
  onChoose: (entry: DockedEntry) => void;
}

export default ({ entries, onChoose }: Props) => {
  const { opened, setOpened, ...opening } = useOpening();
  return (
    <Menu position="bottom-end" opened={opened} onChange={setOpened}>
      <Menu.Target>{dockedButton(undefined, opening.button)}</Menu.Target>
      <Menu.Dropdown aria-label={nls.navBarDescription}>
        {entries.map((entry) => (
          <Menu.Item key={entry.label} title={format(nls.clickHere, { details: nls.labels[entry.label] })} onClick={() => onChoose(entry)}>
            {nls.labels[entry.label]}
          </Menu.Item>
        ))}
      </Menu.Dropdown>
    </Menu>
  );
};
