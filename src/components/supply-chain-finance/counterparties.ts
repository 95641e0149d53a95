import type { Counterparty, CounterpartyAddress } from "@/records/supply-chain";

/** Returns an address in one line. Empty if its first line is missing. */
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

/** Returns the parties that an entry stands for: the counterparty itself or, if the entry is the user's own company, its anchors. */
export const counterpartiesOf = ({
  viewer,
  nonCustomerId,
  name,
  ScfTmNcRequestMasterDTO = [],
}: Counterparty): { value: string; label: string }[] =>
  viewer
    ? ScfTmNcRequestMasterDTO.map(({ anchorId, anchorName }) => ({ value: anchorId, label: anchorName }))
    : [{ value: nonCustomerId, label: name ?? nonCustomerId }];
