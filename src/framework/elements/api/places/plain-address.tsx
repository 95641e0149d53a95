import type { PostalAddress } from "@/records/locations";
import { nls } from "@/resources/nls/address";
import { field } from "../fields/field";
import { TextField } from "../fields/text-field";

const labels = () => ({
  line1: nls.address1,
  line2: nls.address2,
  line3: nls.address3,
  line4: nls.address4,
  city: nls.city,
  state: nls.state,
  country: nls.country,
  zipCode: nls.zipCode,
});

/** An address as administrators keep it: texts that nobody checks, and none that must be given. */
export const PlainAddress = ({ address, disabled }: { address: PostalAddress; disabled?: boolean }) =>
  Object.entries(labels()).map(([member, label]) => (
    <TextField key={member} label={label} maxLength={40} disabled={disabled} {...field(address, member as keyof PostalAddress)} />
  ));
