/*
 * Renders the loaded details in two sections, personal and contact information, and the editor on
 * top while the view model holds an edited detail. The bank's configuration decides which rows
 * appear and which contacts get an edit button. That button only calls the view model, whose
 * change of `edited` makes this observer render the dialog. After a save, the details are read
 * again and the rows follow.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { FormattedValue, textsOf, type Value } from "@/framework/elements/api/display/value";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { nls as generic } from "@/resources/nls/generic";
import { Editor } from "./editor";
import type { Attribute, PhoneNumber } from "./model";
import { nls } from "./texts";
import { isProfileMemberShown, mayChange, type OwnDetails, type profile } from "./view-model";

/**
 * Joins the parts that exist: area code 91 and number 9800000412 give "+91 9800000412", and
 * without an area code there's neither a plus nor a leading space. Text and undefined are returned
 * as they are.
 */
const phoneText = (phone: PhoneNumber | string | undefined) =>
  typeof phone === "object" ? [phone.areaCode && `+${phone.areaCode}`, phone.number].filter(Boolean).join(" ") : phone;

/** Matches all digits but the last four. They're hidden, so that people who see the screen or a print can't use the number. */
const allButFour = /\d(?=(\D*\d){4})/g;

/** The user's personal details and contacts, with `children` between them. */
export const ProfilePage = observer(({ vm, children }: { vm: ReturnType<typeof profile>; children?: ReactNode }) => {
  // The last login time comes from the dashboard's user data, not from the details that the view
  // model loads.
  const { userProfile } = useDashboard().userData;
  return (
    <>
      <Loaded reading={vm.details}>
        {(details) => {
          // The rows are built from this one result, so values and configuration belong to the
          // same reading.
          const { party, values } = details;
          // Takes the first identification whose type matches. The patterns are anchored only at
          // the start, so /^AADH/ accepts every type that begins with these letters.
          const idOf = (kind: RegExp) => party.identifications?.find(({ type }) => kind.test(type))?.id;
          // Gives false for a detail that the configuration hides, so that the list of rows can
          // contain the call directly.
          const row = (name: string, label: string, value: Value): Row | false => isProfileMemberShown(details, name) && { label, value };
          // The attribute serves both as the name looked up in the configuration and as the key of
          // the value to edit, so the two must stay the same.
          const contact = (attribute: Attribute, label: string, value: Value) =>
            row(attribute, label, <Changeable {...{ details, attribute, label, value }} onEdit={() => vm.edit(attribute)} />);
          return (
            <>
              <PageSection
                heading={nls.personalInformation}
                aside={
                  vm.isCustomer && (
                    <CallButton variant="subtle" size="compact-sm" title={nls.downloadFile} onClick={vm.download}>
                      {nls.download}
                    </CallButton>
                  )
                }
              >
                <Rows
                  rows={[
                    { label: nls.userName, value: format(nls.name, party.personalDetails) || party.personalDetails.fullName },
                    row("DOB", nls.dob, party.personalDetails.birthDate),
                    row("PAN", nls.panCard, idOf(/^PAN/)),
                    row("AADHAAR", nls.aadharCard, idOf(/^AADH/)?.replace(allButFour, "x")),
                    ...(details.others ?? []).map(({ code, description }) => ({
                      label: description,
                      value: party.identifications?.find(({ type }) => type === code)?.id,
                    })),
                    { label: nls.lastLoginTime, value: userProfile?.lastLoginTime, date: "dateTimeFormat" },
                  ]}
                />
              </PageSection>
              {children}
              <PageSection heading={nls.contactInformation}>
                <Rows
                  rows={[
                    contact("EMAIL", nls.email, values.EMAIL),
                    contact("PHONENO", nls.phone, phoneText(values.PHONENO)),
                    vm.isCustomer && contact("FAXNO", nls.fax, phoneText(values.FAXNO)),
                    vm.isCustomer && contact("ADDRESS", nls.address, values.ADDRESS && addressLines(values.ADDRESS)),
                  ]}
                />
              </PageSection>
            </>
          );
        }}
      </Loaded>
      {vm.edited && <Editor edited={vm.edited} onSave={vm.save} onCancel={vm.cancel} />}
    </>
  );
});

interface ChangeableProps {
  details: OwnDetails;
  attribute: Attribute;
  label: string;
  value: Value;
  onEdit: () => void;
}

/**
 * Shows a dash if there's no text, so that the edit button doesn't stand alone. The button's label
 * for screen readers includes the detail, e.g. "Edit Fax", because the visible text is the same in
 * each row.
 */
const Changeable = ({ details, attribute, label, value, onEdit }: ChangeableProps) => (
  <>
    {textsOf(value).length ? <FormattedValue value={value} /> : "-"}{" "}
    {mayChange(details, attribute) && (
      <Button variant="subtle" size="compact-sm" aria-label={`${generic.common.edit} ${label}`} onClick={onEdit}>
        {generic.common.edit}
      </Button>
    )}
  </>
);
