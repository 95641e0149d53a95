/*
 * Shows the style editors in an accordion with one item per section, and mounts a section's
 * editors only while it is open. Every editor receives the same params, and so the same record of
 * values, while its root model tells it which variables to edit.
 */
import { Accordion } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useContext, useState } from "react";
import { NamedComponent } from "@/framework/component";
import { InReview } from "@/framework/elements/api/display/in-review";
import styles from "./element-sections.module.css";
import type { EditorParams } from "./property-editor";
import { sections } from "./sections";

/** The style values of a brand, by element. If they can't be changed, only those that the brand sets are shown. */
export const ElementSections = observer((params: EditorParams) => {
  const { qumaVariables, readOnly } = params;
  const isReviewed = useContext(InReview);
  // In a review every section starts open, so that no value stays hidden behind a click; otherwise
  // all start closed.
  const [open, setOpen] = useState(isReviewed ? sections.map(({ heading }) => heading) : []);
  const isSet = ({ names }: (typeof sections)[number]["edited"][number]) => Object.values(names).some((name) => qumaVariables[name]);
  // The count is of editors, not variables: an editor with three variables, two of them set, adds
  // 1. Sections left without editors disappear.
  const offered = sections
    .map(({ heading, edited }) => ({ heading, edited: readOnly ? edited.filter(isSet) : edited, count: edited.filter(isSet).length }))
    .filter(({ edited }) => edited.length);
  return (
    <Accordion multiple variant="separated" order={2} value={open} onChange={setOpen} classNames={styles}>
      {offered.map(({ heading, edited, count }) => (
        <Accordion.Item key={heading} value={heading}>
          <Accordion.Control>
            {heading}
            {count > 0 && !readOnly && <span className={styles.count}>{count}</span>}
          </Accordion.Control>
          <Accordion.Panel>
            {open.includes(heading) &&
              edited.map(({ editor, names, part }) => {
                const [first, ...others] = Object.values(names);
                // An editor with one variable shows the part as its own label. With several, or
                // for "background", a fieldset names the part instead.
                const alone = !others.length && editor !== "background";
                const values = (
                  <NamedComponent
                    key={first}
                    name={editor}
                    family="theme-config"
                    params={alone ? { ...params, label: part } : params}
                    rootModel={names}
                  />
                );
                return alone ? (
                  values
                ) : (
                  <fieldset key={first} className={styles.part}>
                    {part && <legend>{part}</legend>}
                    {values}
                  </fieldset>
                );
              })}
          </Accordion.Panel>
        </Accordion.Item>
      ))}
    </Accordion>
  );
});
