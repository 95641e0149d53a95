import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { format } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { fetchInHand } from "@/records/service-requests";
import { colon } from "@/resources/nls/formats";
import { nls } from "@/resources/nls/waiting-requests";
import { HideSubmit } from "../calls/loaded";
import { LoadingMark } from "../calls/loading-mark";
import { useReading } from "../calls/use-reading";

interface Props {
  /** The kinds of service request by which the bank does what the form asks for. */
  types: readonly string[];
  of: Identifier;
  /** What asks for it, if that isn't the form around it: shown only where nobody has. */
  children?: ReactNode;
  /** What is asked for, where the page doesn't say so. */
  label?: string;
}

/**
 * Whoever opens a form for what can be done only once reads that the bank's staff is working on it, and has nothing to send:
 * `<PendingServiceRequest types={["CANCEL_CARD"]} of={card.id} />`.
 */
export const PendingServiceRequest = (props: Props) => <Found key={props.of.value} {...props} />;

const Found = observer(({ types, of, children, label }: Props) => {
  const { value: number, busy } = useReading(() => fetchInHand(types, of));
  if (!number)
    return (
      <>
        {children}
        {busy && <LoadingMark />}
      </>
    );
  return (
    <p role="status">
      {label && <strong>{label + colon}</strong>}
      {format(nls.inHand, { number })}
      <HideSubmit />
    </p>
  );
});
