import type { Counterparty, CounterpartyAddress } from "@/records/supply-chain";

/** An address in one line; empty where its first line is. */
export function counterpartyAddress({
  addressLine1,
  addressLine2,
  addressLine3,
  addressLine4,
  street,
}: CounterpartyAddress | undefined = {}): string {
  if (!addressLine1) return "";
  return [addressLine2, addressLine3, addressLine4, street].reduce<string>(
    (line, part) => (part ? `${line}${line.endsWith(",") ? "" : ","}${part}` : line),
    addressLine1,
  );
}

/** Whom a counterparty entry stands for: itself or, where the reader is meant, its anchors. */
export const counterpartiesOf = ({
  viewer,
  nonCustomerId,
  name,
  ScfTmNcRequestMasterDTO = [],
}: Counterparty): { value: string; label: string }[] =>
  viewer
    ? ScfTmNcRequestMasterDTO.map(({ anchorId, anchorName }) => ({ value: anchorId, label: anchorName }))
    : [{ value: nonCustomerId, label: name ?? nonCustomerId }];
