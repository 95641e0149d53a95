import { ActionIcon, Checkbox } from "@mantine/core";
import { IconChevronRight } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/framework/base-models/formatters";
import { nls } from "@/resources/nls/form";
import { nls as table } from "@/resources/nls/table";
import { FieldGroup } from "./field-group";
import type { FieldProps } from "./field-state";
import styles from "./tree-field.module.css";
import { useField } from "./use-field";

/** An option, or a group of them. */
export interface Branch {
  value: string;
  label: string;
  children?: readonly Branch[];
}

interface Props extends FieldProps<string[]> {
  options: readonly Branch[];
}

const leavesOf = ({ value, children }: Branch): string[] => (children?.length ? children.flatMap(leavesOf) : [value]);

/** Any number of the options in a tree: its value holds the options, not their groups. */
export const TreeField = observer((props: Props) => {
  const { options, disabled, readOnly } = props;
  const { value, change, control } = useField<string[]>(props, { missing: nls.missingChoice });
  const ticked = new Set(value);
  const tick = (leaves: readonly string[], on: boolean) =>
    change(on ? [...new Set([...ticked, ...leaves])] : [...ticked].filter((leaf) => !leaves.includes(leaf)));
  const twig = { ticked, tick, disabled: disabled || readOnly };
  return (
    <FieldGroup control={control}>
      <ul className={styles.tree}>
        {options.length > 1 && <Twig {...twig} branch={{ value: "", label: table.selectAll }} leaves={options.flatMap(leavesOf)} />}
        {options.map((branch) => (
          <Twig key={branch.value} {...twig} branch={branch} />
        ))}
      </ul>
    </FieldGroup>
  );
});

interface TwigProps {
  branch: Branch;
  leaves?: readonly string[];
  ticked: ReadonlySet<string>;
  tick: (leaves: readonly string[], on: boolean) => void;
  disabled?: boolean;
}

function Twig({ branch, leaves = leavesOf(branch), ...tree }: TwigProps) {
  const { ticked, tick, disabled } = tree;
  const { label, children = [] } = branch;
  const count = leaves.filter((leaf) => ticked.has(leaf)).length;
  const some = count > 0 && count < leaves.length;
  const [open, setOpen] = useState(some);
  return (
    <li>
      <div className={styles.twig}>
        {children.length > 0 && (
          <ActionIcon
            variant="subtle"
            color="gray"
            className={styles.chevron}
            aria-label={format(table.detailsOf, { row: label })}
            aria-expanded={open}
            onClick={() => setOpen(!open)}
          >
            <IconChevronRight size={18} />
          </ActionIcon>
        )}
        <Checkbox
          size="md"
          label={label}
          disabled={disabled}
          checked={count > 0 && !some}
          indeterminate={some}
          onChange={({ currentTarget }) => tick(leaves, currentTarget.checked)}
        />
      </div>
      {open && (
        <ul>
          {children.map((child) => (
            <Twig key={child.value} {...tree} branch={child} />
          ))}
        </ul>
      )}
    </li>
  );
}
