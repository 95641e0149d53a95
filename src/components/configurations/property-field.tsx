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
  /** A flag is "Y" or "N". A secret is never shown. */
  kind?: "flag" | "secret" | "long" | "HOST/UI";
  validator?: readonly Rule[];
  /** True if the property is identified by this field, which can't be changed later. */
  key?: boolean;
  /** True if the bank sets the value, so that it's only shown. */
  shown?: boolean;
  /** True if the field is shown only for a new property. */
  onlyNew?: boolean;
  /** True if the category determines the value. */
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
