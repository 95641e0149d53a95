/*
 * Draws a choice of several options as nested checkboxes. The field's value is a flat array of
 * leaf values, from which each render builds the set of ticked ones. Every `Twig` counts its own
 * leaves in that set and reports a click through `tick`, which passes a new array to `change`.
 */
import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import { nls } from "@/resources/nls/form";
import { nls as table } from "@/resources/nls/table";
import { SearchBox } from "../display/search-box";
import { FieldGroup } from "./field-group";
import type { FieldProps } from "./field-state";
import { type Keeping, useWithdrawnOptions } from "./kept";
import styles from "./tree-field.module.css";
import { type Branch, leavesOf, Twig } from "./twig";
import { useField } from "./use-field";

interface Props extends FieldProps<string[]>, Keeping<string> {
  options: readonly Branch[];
}

/**
 * Groups are flattened, as the value never names them. `leavesOf` returns only values, so each
 * value also serves as its label.
 */
const listedIn = (options: readonly Branch[]) => options.flatMap(leavesOf).map((value) => ({ value, label: value }));

/** With more options than this, a list without groups has a search box. */
const fewEnough = 20;

/** Any number of options in a tree. The value contains the options, not their groups. A long list without groups can be searched. */
export const TreeField = observer((props: Props) => {
  const { disabled, readOnly } = props;
  const kept = useWithdrawnOptions<string>(
    props,
    useMemo(() => listedIn(props.options), [props.options]),
  ) as Branch[];
  const options = kept.length ? [...kept, ...props.options] : props.options;
  const { value, change, control } = useField<string[]>(props, { missing: nls.missingChoice });
  const isPlain = options.every(({ children }) => !children?.length);
  const ticked = new Set(value);
  // With a and b ticked, `tick(["b", "c"], true)` gives a, b, c without a duplicate, and `false`
  // gives a.
  const tick = (leaves: readonly string[], on: boolean) =>
    change(on ? [...new Set([...ticked, ...leaves])] : [...ticked].filter((leaf) => !leaves.includes(leaf)));
  // A read-only tree disables its checkboxes, too, but its groups can still be opened.
  const twig = { ticked: () => ticked, tick, disabled: disabled || readOnly };
  // The checkbox for all covers only what is shown, so after a search it leaves other ticks
  // unchanged. It skips the options in `kept`.
  const tree = (shown: readonly Branch[]) => (
    <ul className={styles.tree} data-plain={isPlain || undefined}>
      {shown.length > 1 && (
        <Twig
          {...twig}
          branch={{ value: "", label: table.selectAll }}
          leaves={shown.filter((one) => !kept.includes(one)).flatMap(leavesOf)}
        />
      )}
      {shown.map((branch) => (
        <Twig key={branch.value} {...twig} branch={branch} />
      ))}
    </ul>
  );
  return (
    <FieldGroup control={control}>
      {isPlain && options.length > fewEnough ? (
        <div>
          <SearchBox rows={options} searchFields={["label"]} searchBy={nls.options.name}>
            {(found) => tree(found as readonly Branch[])}
          </SearchBox>
        </div>
      ) : (
        tree(options)
      )}
    </FieldGroup>
  );
});
