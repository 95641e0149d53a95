/*
 * Decides whose records a screen shows before that screen opens. For a company administrator with
 * a known party ID, the chosen component is rendered in place at once. Others get a form whose
 * answer is passed on by loading the same component with a party ID, or with undefined for the
 * bank's own records.
 */
import { configuration } from "@/base-models/constants/constants";
import { Component } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./approvals.texts";

const { navLabels: labels } = nls;

/** Screens with records of the bank's staff and, separately, of each company. */
type Kept = "admin-user-group" | "workflow-admin" | "rules-admin";

/**
 * Creates a screen that asks whether the bank's own records or those of a company are meant. A company's administrators go straight to
 * their own company's.
 */
export const typeChoice = (heading: string, opens: Kept) =>
  screen(
    ({ dashboard }: ComponentParams) =>
      viewModel({
        own: configuration.userSegment === "CORPADMIN" ? dashboard.userData.userProfile?.partyId.value : undefined,
        userType: "ADMIN" as "ADMIN" | "CORP",
        party: null as Party | null,

        // Sets the heading only when the question is asked. Otherwise the embedded component takes
        // up the whole screen, and this heading would describe the wrong page.
        opened() {
          if (!this.own) dashboard.headerName = heading;
        },
        proceed() {
          // The user type decides, not the party alone: someone who picks a company and then
          // switches back to the bank's staff leaves a party in the view model, which must not be
          // passed on.
          const partyId = this.userType === "CORP" ? this.party?.id.value : undefined;
          return dashboard.loadComponent(opens, { partyId });
        },
      }),
    (vm) =>
      vm.own ? (
        <Component name={opens} params={{ partyId: vm.own }} />
      ) : (
        <FormPage losesNothing submit={generic.common.proceed} onSubmit={vm.proceed}>
          <PageSection heading={labels.userSelection}>
            <RadioField
              label={labels.chooseUserType}
              options={[
                { value: "ADMIN", label: labels.adminUser },
                { value: "CORP", label: labels.corporateUser },
              ]}
              {...field(vm, "userType")}
            />
            {vm.userType === "CORP" && <PartyInput required={nls.missingSearchCriteria} {...field(vm, "party")} />}
          </PageSection>
        </FormPage>
      ),
  );
