import { masked } from "@/base-models/formatters";
import type { Binding } from "@/framework/elements/api/fields/field";
import { GroupedField } from "@/framework/elements/api/fields/grouped-field";
import { pieces } from "@/framework/elements/api/fields/pieces";
import { nls } from "./texts";

const groups = [3, 2, 4];

interface Props extends Binding<string> {
  help?: string;
  required: boolean;
  hidesWhole?: boolean;
  strict?: boolean;
}

/** A field for a social security number. It never shows the number again after it was entered. */
export const SocialSecurityField = ({ required, ...props }: Props) => (
  <GroupedField
    label={nls.ssn}
    groups={groups}
    separator="-"
    sealed
    required={required && nls.messages.ssn}
    rule={(number) => number.length !== 9 && nls.messages.ssn}
    {...props}
  />
);

/** Formats the number for the review, with only the last digits readable. */
export const maskedNumber = (number: string): string => pieces(masked(number), groups).filter(Boolean).join("-");
