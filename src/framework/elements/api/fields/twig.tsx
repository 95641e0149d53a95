import { ActionIcon, Checkbox } from "@mantine/core";
import { IconChevronRight } from "@tabler/icons-react";
import { computed } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useMemo, useState } from "react";
import { format } from "@/base-models/formatters";
import { nls as table } from "@/resources/nls/table";
import styles from "./tree-field.module.css";

/** An option, or a group of them. */
export interface Branch {
  value: string;
  label: string;
  children?: readonly Branch[];
}

export const leavesOf = ({ value, children }: Branch): string[] => (children?.length ? children.flatMap(leavesOf) : [value]);

interface Props {
  branch: Branch;
  /** The options that its checkbox ticks, if they aren't the branch's own. */
  leaves?: readonly string[];
  ticked: () => ReadonlySet<string>;
  tick: (leaves: readonly string[], on: boolean) => void;
  disabled?: boolean;
}

/** An option in a tree with its checkbox, or a group that can be opened. */
export const Twig = observer(({ branch, leaves: given, ...tree }: Props): ReactNode => {
  const { ticked, tick, disabled } = tree;
  const { label, children = [] } = branch;
  const leaves = useMemo(() => given ?? leavesOf(branch), [given, branch]);
  // There may be hundreds of options. Only those whose own count changes are rendered again.
  const counted = useMemo(() => computed(() => leaves.filter((leaf) => ticked().has(leaf)).length), [leaves, ticked]);
  const count = counted.get();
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
        <ul data-plain={children.every((child) => !child.children?.length) || undefined}>
          {children.map((child) => (
            <Twig key={child.value} {...tree} branch={child} />
          ))}
        </ul>
      )}
    </li>
  );
});
