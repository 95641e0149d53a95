import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import type { Binding } from "../fields/field";

interface Props extends Pick<Binding<boolean>, "value" | "onChange"> {
  /** The text of the link while the fields are hidden (`more`) and while they are shown (`less`). */
  more: string;
  less: string;
  children: ReactNode;
}

/** Fields that few searches need. A link below them shows or hides them: `<MoreFields … {...field(vm, "hasMore")}>`. */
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
