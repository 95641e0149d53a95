import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { fetchBillerNicknames } from "@/records/biller-registrations";
import { errors, nls } from "./register-biller.texts";

const { labels } = nls;
const { validationErrors } = errors;

const allowed = /^[A-Za-z0-9&,/\-" ]+$/;

interface Props {
  names: { billerNickName: string; customerName: string };
  /** ID of the registration that is being changed, which may keep its nickname. */
  own?: string;
}

/** The customer's nickname for a biller, and the customer's name as known to the biller. */
export const NameFields = ({ names, own }: Props) => (
  <>
    <TextField
      label={labels.billerNickname}
      help={labels.billerNicknameInfo}
      required
      maxLength={40}
      rule={(nickname) => !allowed.test(nickname) && validationErrors.invalidNickname}
      check={async (nickname) =>
        // If the nicknames can't be read, the bank still refuses a duplicate.
        (await unlessFailed(fetchBillerNicknames, [])).some(({ id, billerNickName }) => id !== own && billerNickName === nickname) &&
        format(validationErrors.uniqueNickname, { nickname })
      }
      {...field(names, "billerNickName")}
    />
    <TextField
      label={labels.customerName}
      help={labels.customerNameInfo}
      required
      maxLength={80}
      rule={(name) => !allowed.test(name) && validationErrors.invalidCustName}
      {...field(names, "customerName")}
    />
  </>
);
