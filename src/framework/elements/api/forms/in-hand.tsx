import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { fetchInHand } from "@/records/service-requests";
import { nls } from "@/resources/nls/waiting-requests";
import { NothingToSend } from "../calls/loaded";
import { useReading } from "../calls/use-reading";

interface Props {
  /** The kinds of service request by which the bank does what the form asks for. */
  types: readonly string[];
  of: Identifier;
}

/**
 * Who opens a form for what can be done only once reads that the bank's staff is working on it, and has nothing to send:
 * `<InHand types={["CANCEL_CARD"]} of={card.id} />`.
 */
export const InHand = ({ types, of }: Props) => <Found key={of.value} types={types} of={of} />;

const Found = observer(({ types, of }: Props) => {
  const { value: number } = useReading(() => fetchInHand(types, of));
  return (
    number && (
      <p role="status">
        {format(nls.inHand, { number })}
        <NothingToSend />
      </p>
    )
  );
});
