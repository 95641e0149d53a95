/*
 * Describes to `maintenance` how an API group is read, edited, reviewed and sent. An ID in the
 * parameters separates editing from creating, and an existing group shows its module and category
 * where a new one asks for name, description and end point. The authorization fields depend on
 * each other from the top down: the answer decides whether a type is asked for, and the type
 * decides between a user name with password and a token. A change higher up clears what lies below
 * it.
 */
import { optionsOf, yesNoOptions } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { isStandIn, keptSecret } from "@/framework/elements/api/fields/kept-secret";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../api-builder.texts";
import { type ApiGroup, fetchGroup, oneGroup, saveGroup } from "../model";
import { groupNotes } from "../notes";

const { group: labels } = nls;
const endPoints = optionsOf(labels.endPoints);
const types = optionsOf(labels.types);

/**
 * Accepts host names as well as IP addresses, since it checks only the characters: letters, digits
 * and `_ . : -`. So `rates-host` passes, while `rates/host` fails because of the slash. Like
 * `isPort`, it returns false if the text is fine and the message to show if it isn't.
 */
const isIp = (text: string) => !/^[\w.:-]+$/.test(text) && labels.validIp;
/**
 * Text that isn't a number becomes NaN, for which both comparisons are false, so it's refused just
 * as 0 and 65536 are. Among whole numbers, 1 and 65535 are the outermost that pass.
 */
const isPort = (text: string) => !(Number(text) > 0 && Number(text) < 65_536) && labels.validPort;

/** Clears the access data when another type of authorization is chosen. */
const noAccess = { userName: "", password: "", token: "" };

/**
 * Prepares a secret for the review. An empty one stays empty, the mask of an unchanged one is
 * shown as it is, and a newly entered one is replaced with a fixed text, so that the secret itself
 * doesn't appear.
 */
const secretOf = (secret: string) => secret && (isStandIn(secret) ? secret : labels.newSecret);

/** Views, creates and edits a group: the address and the authorization that the services of one module share. */
export default maintenance({
  headings: { CREATE: labels.header, EDIT: labels.header, VIEW: labels.header },
  banner: nls.review,
  reviewHeading: generic.common.review,
  note: groupNotes,
  // No ID means no function, and so nothing to fetch: a new group starts from `initialValues`.
  read: ({ id }: { id?: string }) => id && (() => fetchGroup(id)),
  // Starts with `N` and without a type or access data, the same state that the form returns to
  // when the answer changes to No.
  initialValues: (): ApiGroup => ({
    groupName: "",
    groupDescription: "",
    endPoint: "",
    hostIp: "",
    hostPort: "",
    authorizationRequired: "N",
    authorizationType: "",
    userName: "",
    password: "",
    token: "",
  }),
  endpoint: ({ id }) => [oneGroup, { id }],
  // An empty ID counts as new, too, as it does in `read` and `reviewData`.
  isNew: ({ id }) => !id,
  /** The bank determines the module and the category by itself, so they aren't sent. */
  async reviewData({ id }, group) {
    // Takes both names from `group` if it's given and otherwise fetches the group by its ID. With
    // neither, as for a new group, the empty object leaves them undefined instead of making the
    // destructuring fail.
    const { moduleName, categoryName }: Partial<ApiGroup> = group ?? (id ? await fetchGroup(id) : {});
    return { moduleName, categoryName };
  },
  // The module and the category come from `reviewData`, not from `group`. Both secrets have to
  // pass through `secretOf`, or the review would show a new password or token in plain text.
  rows: (group, { moduleName, categoryName }) => [
    { label: labels.name, value: group.groupName },
    { label: labels.description, value: group.groupDescription },
    { label: labels.endPoint, value: group.endPoint, options: endPoints },
    { label: labels.moduleName, value: moduleName },
    { label: labels.categoryName, value: categoryName },
    { heading: labels.parameters },
    { label: labels.hostIp, value: group.hostIp },
    { label: labels.hostPort, value: group.hostPort },
    { label: labels.authorization, value: group.authorizationRequired, options: yesNoOptions },
    { label: labels.type, value: group.authorizationType, options: types },
    { label: labels.userName, value: group.userName },
    { label: labels.password, value: secretOf(group.password) },
    { label: labels.token, value: secretOf(group.token) },
  ],
  // The callbacks keep hidden fields from holding old data. A new answer about authorization
  // clears the type and all access data; a new type clears only the access data, so a change from
  // `BASIC` to `BEARER` empties the user name and the password. Without this, they would stay in
  // `group` although their fields are gone. `noAccess` therefore has to name each access field
  // that's added here.
  fields: (group, { edited }) => (
    <>
      {group.id ? (
        <FormSection>
          <ReadOnly label={labels.moduleName} value={group.moduleName} />
          <ReadOnly label={labels.categoryName} value={group.categoryName} />
        </FormSection>
      ) : (
        <FormSection>
          <TextField label={labels.name} required={labels.validName} maxLength={40} {...field(group, "groupName")} />
          <TextField label={labels.description} required={labels.validDescription} maxLength={100} {...field(group, "groupDescription")} />
          <SelectField label={labels.endPoint} required options={endPoints} {...field(group, "endPoint")} />
        </FormSection>
      )}
      <FormSection heading={labels.parameters}>
        <TextField label={labels.hostIp} required={labels.validIp} rule={isIp} {...field(group, "hostIp")} />
        <TextField label={labels.hostPort} required={labels.validPort} rule={isPort} inputMode="numeric" {...field(group, "hostPort")} />
        <RadioField
          label={group.id ? labels.authorization : labels.askAuthorization}
          required
          options={yesNoOptions}
          {...field(group, "authorizationRequired", () => Object.assign(group, { authorizationType: "", ...noAccess }))}
        />
        {group.authorizationRequired === "Y" && (
          <>
            <RadioField
              label={labels.type}
              required
              options={types}
              {...field(group, "authorizationType", () => Object.assign(group, noAccess))}
            />
            {group.authorizationType === "BASIC" && (
              <>
                <TextField label={labels.userName} required={labels.validUser} {...field(group, "userName")} />
                <PasswordField
                  label={labels.password}
                  required={labels.validPassword}
                  autoComplete="off"
                  {...keptSecret(group, "password", edited)}
                />
              </>
            )}
            {group.authorizationType === "BEARER" && (
              <PasswordField label={labels.token} required={labels.validToken} autoComplete="off" {...keptSecret(group, "token", edited)} />
            )}
          </>
        )}
      </FormSection>
    </>
  ),
  send: saveGroup,
});
