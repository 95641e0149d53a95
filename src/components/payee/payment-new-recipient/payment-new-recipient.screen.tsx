import { Button } from "@mantine/core";
import { observable } from "mobx";
import { Modal } from "@/framework/elements/api/display/modal";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const forms = { BANK: "bank-account-payee", EMAIL: "peer-to-peer-payee", MOBILE: "peer-to-peer-payee" } as const;

/** Returns the ways to pay a new beneficiary, as options. Only those whose form the user may open are included. */
const modes = () => optionsOf(nls.modes).filter(({ value }) => canOpen(forms[value]));

/** Leads from a transfer to the form for a new beneficiary, who can be paid from there. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      asking: false,
      choice: observable({ mode: modes()[0]?.value }),
      ask() {
        this.asking = true;
      },
      close() {
        this.asking = false;
      },
      async goOn() {
        this.asking = false;
        await dashboard.loadComponent(forms[this.choice.mode!]);
      },
    }),
  ({ asking, choice, ask, close, goOn }) =>
    choice.mode && (
      <>
        <Button variant="subtle" size="compact-md" onClick={ask}>
          {nls.addNew}
        </Button>
        {asking && (
          <Modal title={nls.addNew} size="sm" onClose={close}>
            <FormPage sendsNothing submit={choice.mode === "BANK" ? nls.addBankAccount : nls.select} onSubmit={goOn} onCancel={null}>
              <RadioField label={nls.transferMode} options={modes()} help={choice.mode === "BANK" && nls.info} {...field(choice, "mode")} />
            </FormPage>
          </Modal>
        )}
      </>
    ),
);
