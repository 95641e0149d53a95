import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { nls } from "@/resources/nls/lc-details";
import type { Naming } from "./application";

const { labels } = nls;

interface Props {
  label: string;
  /** The observable record that keeps the choice. */
  choice: { by: Naming };
  code: ReactNode;
  address: ReactNode;
  /** Runs when the user switches between code and address. */
  onChange?: () => void;
}

/** Asks for a bank by its code or by its address. */
export const BankChoice = observer(({ label, choice, code, address, onChange }: Props) => (
  <>
    <RadioField
      label={label}
      options={[
        { value: "SWIFTCODE", label: labels.swiftCode },
        { value: "BANKADDRESS", label: labels.bankAddress },
      ]}
      {...field(choice, "by", onChange)}
    />
    {choice.by === "SWIFTCODE" ? code : address}
  </>
));
