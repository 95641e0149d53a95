import { Button, Menu } from "@mantine/core";
import { optionsOf } from "@/framework/elements/api/display/options";
import { nls } from "./custom-layout.texts";

/** A menu that arranges all widgets in two columns. `onChoose` gets the widths of the columns in twelfths. */
export const CustomLayout = ({ onChoose }: { onChoose: (widths: number[]) => void }) => (
  <Menu position="bottom-end" width={280}>
    <Menu.Target>
      <Button variant="subtle" size="compact-md">
        {nls.heading}
      </Button>
    </Menu.Target>
    <Menu.Dropdown>
      <Menu.Label>{nls.help}</Menu.Label>
      {optionsOf(nls.gridStructure).map(({ value, label }) => (
        <Menu.Item key={value} onClick={() => onChoose(value.split("by").map(Number))}>
          {label}
        </Menu.Item>
      ))}
    </Menu.Dropdown>
  </Menu>
);
