import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import type { Binding } from "../fields/field";

interface Props extends Pick<Binding<boolean>, "value" | "onChange"> {
  /** The link's words while the fields are hidden, and while they are shown. */
  more: string;
  less: string;
  children: ReactNode;
}

/** Fields that few searches need, below the others: `<MoreFields … {...field(vm, "hasMore")}>`. */
export const MoreFields = observer(({ more, less, value, onChange, children }: Props) => {
  const shown = value();
  return (
    <>
      {shown && children}
      <Anchor
        component="button"
        type="button"
        aria-expanded={shown}
        style={{ justifySelf: "start", alignSelf: "end" }}
        onClick={() => onChange(!shown)}
      >
        {shown ? less : more}
      </Anchor>
    </>
  );
});
