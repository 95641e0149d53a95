import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { AnyOf } from "@/framework/elements/api/fields/any-of";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import type { Policy } from "../model";
import { nls } from "../password-policy.texts";
import { CountField } from "./count-field";

/** The members of a policy that allow each class of characters, and that say how many are required. */
export const classes = {
  upper: ["upperAlphaAllowed", "nbrUpperAlpha"],
  lower: ["lowerAlphaAllowed", "nbrLowerAlpha"],
  numeric: ["numericAllowed", "nbrNumeric"],
  special: ["specialCharsAllowed", "nbrSpecial"],
} as const;

export const kinds = Object.keys(classes) as (keyof typeof classes)[];

interface Props {
  policy: Policy;
  kind: keyof typeof classes;
}

const CharacterClass = observer(({ policy, kind }: Props) => {
  const [allowed, least] = classes[kind];
  const [isMandatory, setMandatory] = useState(!!policy[least]);
  /** Makes the class mandatory or optional. Both clear the number that was entered before. */
  const demand = (mandatory: boolean) => {
    setMandatory(mandatory);
    policy[least] = null;
  };
  const forbid = () => {
    demand(false);
    if (kind === "special") policy.specialCharAllowed = [];
  };
  const words = { kind: nls.kinds[kind] };
  return (
    <div>
      <SwitchField label={format(nls.fieldname.allowed, words)} {...field(policy, allowed, (on) => !on && forbid())} />
      {policy[allowed] && <SwitchField label={format(nls.fieldname.mandatory, words)} value={isMandatory} onChange={demand} />}
      {isMandatory && (
        <CountField
          label={format(nls.fieldname.count, words)}
          required={nls.message[kind]}
          max={20}
          rule={(count) => count === 0 && nls.message[kind]}
          {...field(policy, least)}
        />
      )}
    </div>
  );
});

/** The classes of characters that a password may contain, and how many of each are required. */
export const CharacterClasses = ({ policy }: { policy: Policy }) => (
  <AnyOf missing={nls.message.allowedChar}>
    {kinds.map((kind) => (
      <CharacterClass key={kind} policy={policy} kind={kind} />
    ))}
  </AnyOf>
);
