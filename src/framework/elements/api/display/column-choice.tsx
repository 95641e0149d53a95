/*
 * Puts a button above a table that opens a list of checkboxes, one for each column but the first.
 * The choice is kept here as the keys of hidden columns, and `children` gets the remaining columns
 * in their original order. It lasts only as long as this component stays mounted.
 */
import { Button, Checkbox, Popover, Stack } from "@mantine/core";
import { IconColumns3 } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { nls } from "@/resources/nls/table";
import type { Column } from "./columns";

interface Props<Row extends object> {
  /**
   * Keys must be unique, since hiding one key hides each column that has it.
   */
  columns: readonly Column<Row>[];
  /** Renders the table with the columns that the user hasn't hidden. */
  children: (columns: readonly Column<Row>[]) => ReactNode;
}

/** Lets the user hide columns of a wide table. The first stays: it tells the rows apart. */
export const ColumnChoice = observer(<Row extends object>({ columns, children }: Props<Row>) => {
  // Starts empty, so all columns are shown, including one that is added later.
  const [hidden, setHidden] = useState<readonly string[]>([]);
  return (
    <>
      <Popover position="bottom-start" shadow="md" trapFocus>
        <Popover.Target>
          <Button variant="subtle" size="compact-md" leftSection={<IconColumns3 size={18} />}>
            {nls.selectColumns}
          </Button>
        </Popover.Target>
        <Popover.Dropdown>
          <Stack gap="xs">
            {columns.slice(1).map(({ key, label }) => (
              <Checkbox
                key={key}
                label={label}
                checked={!hidden.includes(key)}
                onChange={(event) => setHidden(event.currentTarget.checked ? hidden.filter((other) => other !== key) : [...hidden, key])}
              />
            ))}
          </Stack>
        </Popover.Dropdown>
      </Popover>
      {children(columns.filter(({ key }) => !hidden.includes(key)))}
    </>
  );
});
