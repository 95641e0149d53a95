import { SegmentedControl } from "@mantine/core";
import { nls } from "@/resources/nls/table";
import { optionsOf } from "./options";

export type View = keyof typeof nls.views;

interface Props {
  /** A name for the choice, which only screen readers read. */
  label: string;
  value: View;
  onChange: (view: View) => void;
}

/** Lets the user choose between a list and cards. */
export const ViewChoice = ({ label, value, onChange }: Props) => (
  <SegmentedControl<View> size="xs" aria-label={label} data={optionsOf(nls.views)} value={value} onChange={onChange} />
);
