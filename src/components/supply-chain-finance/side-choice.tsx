/*
 * A two-way switch without state of its own: the caller supplies the role and handles changes.
 */
import { SegmentedControl } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { SupplyRole } from "@/records/supply-chain";

interface Props {
  label: string;
  /** The label of each side. */
  names: Readonly<Record<SupplyRole, string>>;
  /**
   * A function, so that the role is read while this observer renders and MobX redraws the switch
   * when it changes.
   */
  value: () => SupplyRole;
  onChange: (role: SupplyRole) => void;
}

/** Switches a widget between receivables and payables. */
export const SideChoice = observer(({ label, names, value, onChange }: Props) => (
  <SegmentedControl<SupplyRole>
    size="xs"
    aria-label={label}
    data={[
      { value: "S", label: names.S },
      { value: "B", label: names.B },
    ]}
    value={value()}
    onChange={onChange}
  />
));
