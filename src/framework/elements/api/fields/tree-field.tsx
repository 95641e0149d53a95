import { observer } from "mobx-react-lite";
import { nls } from "@/resources/nls/form";
import { nls as table } from "@/resources/nls/table";
import { FieldGroup } from "./field-group";
import type { FieldProps } from "./field-state";
import styles from "./tree-field.module.css";
import { type Branch, leavesOf, Twig } from "./twig";
import { useField } from "./use-field";

interface Props extends FieldProps<string[]> {
  options: readonly Branch[];
}

/** Any number of the options in a tree: its value holds the options, not their groups. */
export const TreeField = observer((props: Props) => {
  const { options, disabled, readOnly } = props;
  const { value, change, control } = useField<string[]>(props, { missing: nls.missingChoice });
  const ticked = new Set(value);
  const tick = (leaves: readonly string[], on: boolean) =>
    change(on ? [...new Set([...ticked, ...leaves])] : [...ticked].filter((leaf) => !leaves.includes(leaf)));
  const twig = { ticked: () => ticked, tick, disabled: disabled || readOnly };
  return (
    <FieldGroup control={control}>
      <ul className={styles.tree} data-plain={options.every(({ children }) => !children?.length) || undefined}>
        {options.length > 1 && <Twig {...twig} branch={{ value: "", label: table.selectAll }} leaves={options.flatMap(leavesOf)} />}
        {options.map((branch) => (
          <Twig key={branch.value} {...twig} branch={branch} />
        ))}
      </ul>
    </FieldGroup>
  );
});
