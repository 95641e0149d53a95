import { Button, type ButtonProps } from "@mantine/core";
import { useContext } from "react";
import { BesideSending, clickGuard } from "./click-guard";
import { useCall } from "./use-call";

interface Props extends Omit<ButtonProps, "loading"> {
  onClick: () => unknown;
  title?: string;
}

/** A button that is busy until the action that it has started has ended. */
export function CallButton({ onClick, ...props }: Props) {
  const [run, busy] = useCall(onClick);
  const isFinal = useContext(BesideSending);
  return <Button {...(isFinal && clickGuard)} {...props} onClick={() => run()} loading={busy} />;
}
