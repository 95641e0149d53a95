import { Button } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { nls } from "./social-media.texts";

interface Props {
  network: "facebook" | "linkedin";
  reachable: boolean;
  onClick: () => void;
}

/** The button that signs in to a network, or a note that it isn't available. */
export function NetworkButton({ network, reachable, onClick }: Props) {
  const { title, login } = nls[network];
  return reachable ? (
    <Button variant="default" aria-label={login} title={login} onClick={onClick}>
      {title}
    </Button>
  ) : (
    <p role="status">{format(nls.notAvailable, { network: title })}</p>
  );
}
