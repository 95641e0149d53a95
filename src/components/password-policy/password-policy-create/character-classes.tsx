import { observer } from "mobx-react-lite";
import { format } from "@/framework/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import type { Policy } from "../model";
import { nls } from "../password-policy.texts";
import { CountField } from "./count-field";

/** Which members of a policy speak of a class of characters. */
export const classes = {
  upper: ["upperAlphaAllowed", "nbrUpperAlpha"],
  lower: ["lowerAlphaAllowed", "nbrLowerAlpha"],
  numeric: ["numericAllowed", "nbrNumeric"],
  special: ["specialCharsAllowed", "nbrSpecial"],
} as const;

export const kinds = Object.keys(classes) as (keyof typeof classes)[];

/** Which characters a password may hold, and how many of each it has to. */
export const CharacterClasses = observer(({ policy }: { policy: Policy }) =>
  kinds.map((kind) => {
    const [allowed, least] = classes[kind];
    return (
      <div key={kind}>
        <SwitchField
          label={format(nls.fieldname.allowed, { kind: nls.kinds[kind] })}
          required={!kinds.some((one) => policy[classes[one][0]]) && nls.message.allowedChar}
          {...field(policy, allowed, (on) => {
            if (!on) policy[least] = null; // what may not be there can't have to be there
          })}
        />
        {policy[allowed] && (
          <CountField
            label={format(nls.fieldname.mandatory, { kind: nls.kinds[kind] })}
            max={20}
            rule={(count) => count === 0 && nls.message[kind]}
            {...field(policy, least)}
          />
        )}
      </div>
    );
  }),
);
