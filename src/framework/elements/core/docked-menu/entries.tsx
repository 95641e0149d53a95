import { Menu } from "@mantine/core";
import { format } from "@/framework/base-models/formatters";
import { button, type Entry } from "./docked-menu";
import { nls } from "./texts";

interface Props {
  entries: Entry[];
  onChoose: (entry: Entry) => void;
}

export default ({ entries, onChoose }: Props) => (
  <Menu position="bottom-end" aria-label={nls.navBarDescription} defaultOpened>
    <Menu.Target>{button()}</Menu.Target>
    <Menu.Dropdown>
      {entries.map((entry) => (
        <Menu.Item key={entry.label} title={format(nls.clickHere, { details: nls.labels[entry.label] })} onClick={() => onChoose(entry)}>
          {nls.labels[entry.label]}
        </Menu.Item>
      ))}
    </Menu.Dropdown>
  </Menu>
);
