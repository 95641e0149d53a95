import { Button, type ButtonProps } from "@mantine/core";
import { clickGuard } from "../calls/click-guard";
import { type Action, useAction, useOffered } from "./action";
import type { SectionedRows } from "./sections";

type Props = Action &
  Pick<ButtonProps, "variant" | "color" | "size" | "leftSection" | "disabled"> & {
    /** The rows that identify the record. The confirm screen shows them. */
    about?: SectionedRows;
  };

/**
 * A button for an action: it asks the question, runs the action and leads to its outcome. It's hidden from users who may not run the
 * action.
 */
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
