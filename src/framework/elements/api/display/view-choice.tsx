import { SegmentedControl } from "@mantine/core";
import { nls } from "@/resources/nls/table";
import { optionsOf } from "./options";

export type View = keyof typeof nls.views;

interface Props {
  /** What is seen in one way or the other. It is read out. */
  label: string;
  value: View;
  onChange: (view: View) => void;
}

/** Rows below one another, or as cards. */
export const ViewChoice = ({ label, value, onChange }: Props) => (
  <SegmentedControl<View> size="xs" aria-label={label} data={optionsOf(nls.views)} value={value} onChange={onChange} />
);
