/*
 * Shows a choice of what to manage above the payee list. The choice has a single option and the
 * list doesn't depend on it.
 */
import { observable } from "mobx";
import { Component } from "@/framework/component";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/**
 * The key is named because `labels` also holds `manage`, the field's own label, which mustn't
 * become an option.
 */
const choices = optionsOf(nls.labels, ["payees"]);

/** The user's beneficiaries, who can be added, paid, changed and deleted here. */
export default screen(
  () => observable({ manage: "payees" }),
  (vm) => (
    <>
      <RadioField label={nls.labels.manage} options={choices} {...field(vm, "manage")} />
      <Component name="payments-payee-list" />
    </>
  ),
  { heading: nls.header },
);
