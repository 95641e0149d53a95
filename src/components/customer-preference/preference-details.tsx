/*
 * Turns preferences into labelled rows, and limit packages into a table. The rows serve two kinds
 * of input, preferences as the bank returns them and preferences as changed in the form, which
 * differ in what they tell about the file encryption key. In neither case does the key itself
 * become a row's value.
 */
import { format } from "@/base-models/formatters";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Table } from "@/framework/elements/api/display/table";
import type { PartyPreferences } from "@/records/party-preferences";
import { nls } from "./customer-preference.texts";
import type { ChangedPreferences, ChosenPackages } from "./preferences";

const { party: labels, headings } = nls;

/** Shown instead of a key that only the bank knows. */
export const maskedKey = "•".repeat(16);

/**
 * Tells the two kinds apart by whether the property hasFileEncryptionKey exists, not by its value.
 * If it is true, the row gets 16 dots, and if it is false, no key is shown. Without the property,
 * the row gets the text for the kind of change, or undefined if the key isn't changed.
 */
const keyOf = (preferences: PartyPreferences | ChangedPreferences) => {
  if ("hasFileEncryptionKey" in preferences) return preferences.hasFileEncryptionKey && maskedKey;
  const { fileEncryptionKeyChange: change } = preferences as ChangedPreferences;
  return change && nls.keyChanges[change];
};

/**
 * A condition that fails leaves false in place of a row, as for the maximum users and roles
 * without a corporate administrator. The grace period is compared with null, so a period of 0 days
 * still gets its row and only a missing one doesn't.
 */
export const preferenceRows = (preferences: (PartyPreferences | ChangedPreferences) & ChosenPackages): SectionedRows => {
  const { corporateAdministrator, gracePeriod, packages } = preferences;
  // Falls back in two steps: a package that isn't in the list is shown by its ID, and a missing or
  // empty ID by the text for no selection.
  const nameOf = (id?: string) => packages.find((one) => one.id === id)?.name ?? (id || headings.noLimitGroupSelected);
  return [
    { heading: headings.details },
    { label: labels.channelAccess, value: preferences.channelAccess ? nls.access.enabled : nls.access.disabled },
    { label: labels.enableCorpAdministrator, value: yesOrNo(corporateAdministrator) },
    corporateAdministrator && { label: labels.maxUsers, value: preferences.maximumUsers },
    corporateAdministrator && { label: labels.allowedRoles, value: preferences.allowedRoles },
    { heading: labels.Approval },
    { label: labels.ApprovalType, value: preferences.approvalFlow, options: optionsOf(nls.approvalFlows) },
    gracePeriod != null && { label: labels.GracePeriod, value: format(labels.gracePeriodDays, { gracePeriod }) },
    { heading: headings.limits },
    { label: labels.UserLevel, value: nameOf(preferences.userLimitPackage) },
    { label: labels.CumulativeLevel, value: nameOf(preferences.cumulativeLimitPackage) },
    { heading: labels.Others },
    { label: labels.dealCreationAllowed, value: yesOrNo(preferences.forexDealCreation) },
    { label: labels.fileEncryptionKey, value: keyOf(preferences) },
  ];
};

/** The touch points where the party's limits apply. */
export const LimitPlaces = ({ packages }: ChosenPackages) => (
  <PageSection>
    {packages.length ? (
      <Table
        label={labels.accessPointGroup}
        rows={packages}
        columns={[
          { key: "place", label: labels.accessPointGroup },
          { key: "name", label: labels.limitPackage },
        ]}
      />
    ) : (
      <p>
        {labels.noLimitsAssigned} {headings.limitMessage}
      </p>
    )}
  </PageSection>
);
