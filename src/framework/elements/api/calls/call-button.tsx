import { Button, type ButtonProps } from "@mantine/core";
import { useCall } from "./use-call";

interface Props extends Omit<ButtonProps, "loading"> {
  onClick: () => unknown;
  title?: string;
}

/** A button that is busy until the promise of what it started has settled. */
export function CallButton({ onClick, ...props }: Props) {
  const [run, busy] = useCall(onClick);
  return <Button {...props} onClick={() => run()} loading={busy} />;
}
