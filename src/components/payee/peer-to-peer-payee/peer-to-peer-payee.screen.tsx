import { observable, observableRef } from "mobx";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { trackEntries } from "@/framework/elements/api/forms/entries";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { type PayeePlace, uploadPayeeImage } from "@/records/payees";
import { nls as generic } from "@/resources/nls/generic";
import { creation, readPlacedPayee } from "../creation";
import { openReview } from "../payee-review";
import { nls } from "./texts";

interface Params {
  payee?: PayeePlace;
  groupId?: string;
}

const isMobile = (text: string) => /^[5-9]\d{9}$/.test(text);
const isEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);

function peerToPeerPayee(component: ComponentParams<Params>) {
  const { params, dashboard } = component;
  const { create, withdraw } = creation(params.groupId);
  const empty = { payeeName: "", nickName: "", transferValue: "", photo: [] as File[], contentId: "" };
  const { entered: person, begin, enteredSoFar } = trackEntries(component, observable(empty, { photo: observableRef }));
  return {
    person,
    enteredSoFar,
    changes: !!params.payee,
    known: readPlacedPayee(params.payee, ({ payeeName, nickName, transferValue = "", contentId }) => {
      Object.assign(person, { payeeName, nickName, transferValue, contentId: contentId?.value ?? "" });
      begin();
    }),
    withdraw,
    opened() {
      dashboard.cancelQuestion = { back: true };
      this.known.readOnce();
    },
    async review() {
      if (person.photo[0]) Object.assign(person, { contentId: await uploadPayeeImage(person.photo[0]), photo: [] });
      const { payeeName, nickName, transferValue, contentId } = person;
      const transferMode: "MOBILE" | "EMAIL" = isMobile(transferValue) ? "MOBILE" : "EMAIL";
      const payload = { payeeName, nickName, transferValue, transferMode, contentId: contentId || undefined };
      const place = params.payee ?? (await create("PEERTOPEER", nickName, contentId, payload));
      await openReview(dashboard, "review-peer-to-peer-payee", place, this, params.payee && payload);
    },
  };
}

/** Adds or changes a payee with an email address or mobile number. Such payees choose themselves which account receives the money. */
export default screen(
  peerToPeerPayee,
  (vm) => (
    <Loaded reading={vm.known}>
      {() => (
        <FormPage submit={generic.common.review} onSubmit={() => vm.review()}>
          {!vm.changes && <Component name="facebook-friend-list" rootModel={vm.person} />}
          <FormSection>
            <TextField label={nls.payeeName} required maxLength={40} {...field(vm.person, "payeeName")} />
            <TextField
              label={nls.emailMobile}
              required
              maxLength={80}
              rule={(text) => !isMobile(text) && !isEmail(text) && nls.invalid}
              {...field(vm.person, "transferValue")}
            />
            <TextField label={nls.nickName} required maxLength={20} {...field(vm.person, "nickName")} />
            <FileInput label={nls.photo} types={["jpg", "jpeg", "png", "gif"]} maxSize={MB} {...field(vm.person, "photo")} />
          </FormSection>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: ({ changes }) => (changes ? nls.editHeader : nls.addHeader) },
);
