/*
 * Draws the address inputs of a trade finance form and binds them directly to the given record. It
 * keeps no copy: what the user types lands in the record at once, and being an observer, the
 * component redraws when the record changes.
 */
import { observer } from "mobx-react-lite";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { fetchCountryList } from "@/framework/elements/api/places/countries";
import type { TradeAddress } from "@/records/trade-finance";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { plain } from "./swift";

interface Props {
  /** An observable record. */
  address: TradeAddress;
  /**
   * Applies to the first line and the country. The second and third lines stay optional even then.
   */
  required?: boolean;
}

/** Fields for an address as it's sent by SWIFT: three lines and a country. */
export const AddressFields = observer(({ address, required }: Props) => {
  const countries = useReading(fetchCountryList);
  // One validator serves the three lines, each of which also takes at most 35 characters. The
  // country needs none, as it's picked from a list.
  const validator = plain(errors.lcDetails.addressError);
  return (
    <>
      <TextField label={details.labels.address} required={required} validator={validator} maxLength={35} {...field(address, "line1")} />
      <TextField label={common.labels.addressLineTwo} validator={validator} maxLength={35} {...field(address, "line2")} />
      <TextField label={common.labels.addressLineThree} validator={validator} maxLength={35} {...field(address, "line3")} />
      <SelectField label={details.labels.country} required={required} options={countries} {...field(address, "country")} />
    </>
  );
});
