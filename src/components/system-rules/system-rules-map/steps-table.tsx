/*
 * Shows login steps in a table whose checkboxes and arrows change the given list and its objects
 * directly, without reporting to the owner. The list is observable, so a change redraws the table,
 * and the form later reads order and flags from the same list.
 */
import { ActionIcon, Checkbox, Group } from "@mantine/core";
import { IconArrowDown, IconArrowUp } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { bidi } from "@/base-models/formatters";
import { Table } from "@/framework/elements/api/display/table";
import type { LoginStep } from "./model";
import { nls } from "./texts";

/**
 * A code without a text is shown as it is.
 */
export const stepName = (id: string): string => (nls.stepNames as Record<string, string>)[id] ?? id;

/** The steps of the first login, in an order that can be changed. `steps` is an observable list. */
export const StepsTable = observer(({ steps }: { steps: LoginStep[] }) => {
  // Looking up the neighbour first keeps the first step from going up and the last from going
  // down; otherwise index -1 would make `splice` count from the end. Moving C up in [A, B, C]
  // gives `at` 2: removal leaves [A, B], and inserting at 1 gives [A, C, B].
  const move = (step: LoginStep, by: -1 | 1) => {
    const at = steps.indexOf(step);
    if (!steps[at + by]) return;
    steps.splice(at, 1);
    steps.splice(at + by, 0, step);
  };
  // Builds the column for either flag. `selected` may be missing, and `!!` then shows the box as
  // unchecked.
  const flag = (member: "selected" | "mandatory", label: string) => ({
    key: member,
    label,
    value: (step: LoginStep) => (
      <Checkbox
        aria-label={bidi`${label}, ${stepName(step.loginConfigId)}`}
        checked={!!step[member]}
        onChange={({ currentTarget: { checked } }) => {
          step[member] = checked;
        }}
      />
    ),
  });
  return (
    <Table
      label={nls.steps}
      rows={steps}
      columns={[
        { key: "number", label: nls.number, value: (step) => String(steps.indexOf(step) + 1) },
        { key: "loginConfigId", label: nls.screens, value: ({ loginConfigId }) => stepName(loginConfigId) },
        flag("selected", nls.select),
        flag("mandatory", nls.mandatory),
        {
          key: "order",
          label: nls.reorder,
          value: (step) => (
            <Group gap="xs">
              <ActionIcon
                variant="subtle"
                aria-label={bidi`${nls.up}, ${stepName(step.loginConfigId)}`}
                title={nls.up}
                onClick={() => move(step, -1)}
              >
                <IconArrowUp size={18} />
              </ActionIcon>
              <ActionIcon
                variant="subtle"
                aria-label={bidi`${nls.down}, ${stepName(step.loginConfigId)}`}
                title={nls.down}
                onClick={() => move(step, 1)}
              >
                <IconArrowDown size={18} />
              </ActionIcon>
            </Group>
          ),
        },
      ]}
    />
  );
});
