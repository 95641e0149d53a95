/*
 * Collects a new role's name, description, user type, access type, scope and segments, then hands
 * over to the screen that maps its transactions. The next screen receives this whole view model
 * rather than a copy: it reads `policy` and `isIncomplete` from it and edits `mapped` in place, so
 * its choices are still there when the user goes back and forth. If the parameters include an
 * earlier policy, the entries start from that one.
 */
import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type AccessType, fetchAccessScopes, fetchUserSegments, fetchUserTypes, type RolePolicy } from "@/records/roles";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "../authorization.texts";
import { CreationSteps } from "../creation-steps";
import { mappedIn } from "../mapping";

const texts = nls.common;

/**
 * Accepts letters with their combining marks, joiners as some scripts need them, digits, spaces,
 * underscores and hyphens. "Teller_2" passes and "Teller/2" doesn't. Trimming first means that a
 * name of nothing but spaces fails.
 */
const isName = (text: string) => /^[\p{L}\p{M}\p{Join_C}\p{N} _-]+$/u.test(text.trim());

interface Params {
  /** The role from a request that an approver has sent back. */
  policy?: RolePolicy;
}

/**
 * The earlier role is spread after the defaults, so its values replace them. Fields that it lacks
 * keep their default, such as "INT" for the access type.
 */
const applicationRoleCreate = ({ params: { policy: earlier }, dashboard }: ComponentParams<Params>) =>
  viewModel({
    role: observable({
      applicationRoleName: "",
      applicationRoleDescription: "",
      enterpriseRole: "",
      accessPointType: "INT" as AccessType,
      accessPointScope: "",
      ...earlier?.applicationRoleDTO,
    }),
    selectedSegments: earlier?.roleSegmentMap?.map(({ segmentCode }) => segmentCode) ?? [],
    /** The modules, touch points and transactions, which the next step edits. */
    mapped: mappedIn(earlier),
    userTypes: reading(fetchUserTypes),
    segments: reading(fetchUserSegments),
    scopes: reading(fetchAccessScopes),

    opened() {
      dashboard.cancelQuestion = cancelQuestions.transaction;
      // The screen can be opened again when the user returns from the next step. The user types
      // then show that the lists have been read already.
      if (this.userTypes.value) return;
      this.userTypes.read();
      this.scopes.read();
      // An earlier role already has its user type, so `chooseUserType` doesn't run for it and its
      // segments must be read here. For a new role they wait for that choice.
      if (earlier) this.segments.read(this.role.enterpriseRole);
    },
    chooseUserType(enterpriseRole: string) {
      // The segments are read for one user type, so ticks made for the previous type must not
      // reach the policy. If the user type is emptied, the list stays cleared and nothing is read.
      this.selectedSegments = [];
      this.segments.clear();
      if (enterpriseRole) this.segments.read(enterpriseRole);
    },
    /** Lets the user choose modules and touch points again in the next step: external roles have no touch points. */
    chooseAccess() {
      // The ticked entitlements aren't touched yet. If "INT" becomes "EXT", `mapEntitlements` in
      // the next step drops the sets of the touch points and starts a single one for the external
      // role.
      this.mapped.isEdit = true;
    },
    // Tells the next step to close again if it's reached without valid entries here. A description
    // of nothing but spaces counts as missing, and the name must pass the same test as in the
    // form. The segments are optional.
    get isIncomplete(): boolean {
      const { applicationRoleName, applicationRoleDescription, enterpriseRole, accessPointScope } = this.role;
      return !(isName(applicationRoleName) && applicationRoleDescription.trim() && enterpriseRole && accessPointScope);
    },
    // Built anew from the current entries, so the next step sees changes that the user makes after
    // going back. The modules and entitlements are those of the earlier request, or empty lists.
    // The edited ones are in `mapped`, and the next step's `save` puts them in place of these.
    get policy(): RolePolicy {
      const role = toJS(this.role);
      // The user enters one name, which also serves as the display name and overwrites that of an
      // earlier role.
      return {
        applicationRoleDTO: { ...role, applicationRoleDisplayName: role.applicationRoleName },
        modules: earlier?.modules ?? [],
        accessTransactionMapDTO: earlier?.accessTransactionMapDTO ?? [],
        roleSegmentMap: this.selectedSegments.map((segmentCode) => ({ segmentCode })),
      };
    },
    mapTrans(): Promise<void> {
      // The view model goes along as the root model, not as parameters. The next step reads its
      // role from there.
      return dashboard.loadComponent("map-transaction", {}, this);
    },
  });

/** The first step of creating a role: its name, and which users it is for. */
export default screen(
  applicationRoleCreate,
  (vm) => (
    <FormPage sendsNothing submit={texts.next} onSubmit={vm.mapTrans}>
      <CreationSteps current="appRoleCreate" />
      <FormSection heading={texts.appRoleDetails}>
        <SelectField
          label={texts.userType}
          required={nls.approle.validEnterpriseName}
          options={vm.userTypes}
          {...field(vm.role, "enterpriseRole", vm.chooseUserType)}
        />
        <RadioField
          label={texts.accessType}
          options={[
            { value: "INT", label: texts.menu.internal },
            { value: "EXT", label: texts.menu.external },
          ]}
          {...field(vm.role, "accessPointType", vm.chooseAccess)}
        />
        <SelectField label={texts.scopeName} required options={vm.scopes} {...field(vm.role, "accessPointScope")} />
        <TextField
          label={texts.appRoleName}
          required={nls.approle.validName}
          maxLength={50}
          rule={(name) => !isName(name) && nls.approle.validName}
          {...field(vm.role, "applicationRoleName")}
        />
        <TextField label={texts.desc} required={nls.approle.validDesc} maxLength={100} {...field(vm.role, "applicationRoleDescription")} />
        {(!!vm.segments.value?.length || vm.selectedSegments.length > 0) && (
          <CheckboxGroup label={texts.userSegment} options={vm.segments} {...field(vm, "selectedSegments")} />
        )}
      </FormSection>
    </FormPage>
  ),
  { heading: texts.appRoleCreation },
);
