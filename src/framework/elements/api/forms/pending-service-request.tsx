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
  /** The types of service request that do the same as the form. */
  types: readonly string[];
  of: Identifier;
  /** Content that requests the service, if that isn't the surrounding form. It's hidden if there already is a pending request. */
  children?: ReactNode;
  /** The name of what is requested, if the page doesn't say it. */
  label?: string;
}

/**
 * For a form that may be sent only once: if the bank's staff are already working on such a request, says so and removes the form's main
 * button. `<PendingServiceRequest types={["CANCEL_CARD"]} of={card.id} />`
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
