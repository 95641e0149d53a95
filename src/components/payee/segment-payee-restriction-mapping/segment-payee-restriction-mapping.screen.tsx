/*
 * Lets the user pick a user type and then one of its segments, and opens the landing component for
 * payee restrictions with both. The two choices live in one observable object, which `places`
 * fills through the select fields and which submitting reads. Nothing is stored at the bank here.
 */
import { observable } from "mobx";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchUserSegments, fetchUserTypes } from "@/records/roles";
import type { UserType } from "@/records/users";
import { nls } from "../payee-restrictions.texts";

/** The choice of the segment whose users are limited in adding payees. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    const chosen = observable({ enterpriseRole: "", segment: "" });
    return {
      places: dependentOptions(chosen, {
        enterpriseRole: fetchUserTypes,
        // Segments depend on the type chosen. The cast is needed because the field holds a plain
        // string, which is "" before a choice.
        segment: ({ enterpriseRole }) => fetchUserSegments(enterpriseRole as UserType),
      }),
      // Passes a copy, so the landing component doesn't share the observable.
      view: () => dashboard.loadComponent("payee-restrictions-landing", { ...chosen }),
    };
  },
  ({ places, view }) => (
    <FormPage losesNothing submit={nls.view} onSubmit={view}>
      <FormSection>
        <SelectField label={nls.userType} required {...places.field("enterpriseRole")} />
        <SelectField label={nls.userSegment} required {...places.field("segment")} />
      </FormSection>
    </FormPage>
  ),
  { heading: nls.header },
);
