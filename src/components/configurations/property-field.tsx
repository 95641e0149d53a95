import { Fragment } from "react";
import type { Rule } from "@/base-models/validations";
import { yesNoOptions } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { Property } from "./model";
import { nls } from "./properties.texts";

export interface PropertyField {
  name: string;
  label: string;
  /** A flag is "Y" or "N", a secret is shown to nobody. */
  kind?: "flag" | "secret" | "long" | "HOST/UI";
  validator?: readonly Rule[];
  /** The property is found by it: it stays once there is one. */
  key?: boolean;
  /** The bank finds it by itself: it is only shown. */
  shown?: boolean;
  /** Only a new property is asked for it. */
  onlyNew?: boolean;
  /** The category leaves no choice. */
  fixed?: (category: string) => boolean;
}

const sides = ["HOST", "UI"].map((value) => ({ value, label: value }));

interface Props {
  fields: readonly PropertyField[];
  /** An observable record. */
  property: Property;
  category: string;
  isNew?: boolean;
}

export const PropertyFields = ({ fields, property, category, isNew = false }: Props) =>
  fields
    .filter(({ onlyNew, key, shown }) => !shown && (isNew || !(onlyNew || key)))
    .map(({ name, label, kind, key, fixed, validator }) => {
      const bound = { label, disabled: fixed?.(category), ...field(property as Record<string, string>, name) };
      return (
        <Fragment key={name}>
          {kind === "flag" && <RadioField required={nls.invalidFlag} options={yesNoOptions} {...bound} />}
          {kind === "HOST/UI" && <RadioField required options={sides} {...bound} />}
          {kind === "secret" && <PasswordField autoComplete="off" {...bound} />}
          {kind === "long" && <TextArea {...bound} />}
          {!kind && <TextField required={key} validator={validator} {...bound} />}
        </Fragment>
      );
    });
