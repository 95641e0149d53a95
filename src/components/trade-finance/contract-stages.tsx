import { Accordion } from "@mantine/core";
import { IconCircleCheck } from "@tabler/icons-react";
import type { ReactNode } from "react";
import { type SectionedRows, sectionsOf } from "@/framework/elements/api/display/row-sections";
import { Rows } from "@/framework/elements/api/display/rows";

interface Props {
  /** Each heading starts a stage. */
  rows: SectionedRows;
  /** Further content of the stages, such as tables, by their headings. */
  lists: Readonly<Record<string, ReactNode>>;
}

/** Shows the terms of a contract in stages, which can be collapsed. */
export function ContractStages({ rows, lists }: Props) {
  const stages = sectionsOf(rows).map(({ heading = "", rows }) => ({ heading, rows }));
  return (
    <Accordion multiple variant="separated" order={2} defaultValue={stages.map(({ heading }) => heading)}>
      {stages.map(({ heading, rows }) => (
        <Accordion.Item key={heading} value={heading}>
          <Accordion.Control icon={<IconCircleCheck size={20} color="var(--mantine-color-green-text)" aria-hidden />}>
            {heading}
          </Accordion.Control>
          <Accordion.Panel>
            <Rows rows={rows} />
            {lists[heading]}
          </Accordion.Panel>
        </Accordion.Item>
      ))}
    </Accordion>
  );
}
