import { Button, type ButtonProps } from "@mantine/core";
import { clickGuard } from "../calls/click-guard";
import { type Action, useAction, useOffered } from "./action";
import type { SectionedRows } from "./sections";

type Props = Action &
  Pick<ButtonProps, "variant" | "color" | "size" | "leftSection" | "disabled"> & {
    /** By what its user knows the record that it is about. */
    about?: SectionedRows;
  };

/** A button that asks first, makes its call, and shows what became of it. */
export function ConfirmAction({ variant = "default", color, size, leftSection, disabled, about, ...action }: Props) {
  const isOffered = useOffered();
  const { run, busy, question } = useAction();
  if (!isOffered(action)) return null;
  return (
    <>
      <Button
        {...{ variant, color, size, leftSection, disabled }}
        title={action.title}
        loading={busy}
        onClick={() => run(action, about)}
        {...(action.transactionName && !action.question && clickGuard)}
      >
        {action.label}
      </Button>
      {question}
    </>
  );
}
