/*
 * Runs the change of one user's file identifiers, from the form through the review to saving. The
 * saved mappings are read first and turned by newMap into two observable lists, chosen and
 * sensitive, which Fields edits. On submission, request joins them into one list of mappings, and
 * send saves it. For the review, the user and the party's identifiers are loaded so that codes get
 * their labels, and before supplies the saved state in the same shape as the request.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { bidi, format } from "@/base-models/formatters";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { FileMapping } from "@/records/files";
import { fetchUser } from "@/records/users";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../file-identifier.texts";
import { fetchFileIdentifiers, fetchMappings, mappingsOf, saveMappings } from "../files";

interface Params {
  partyId: string;
  userName: string;
  /** The identifiers for which the user may already send files. */
  mappings?: readonly FileMapping[];
}

/**
 * Splits the mappings into two lists, one for each checkbox group. With A sensitive and B not,
 * chosen is [A, B] and sensitive is [A]. Without mappings both start empty.
 */
const newMap = ({ partyId, userName, mappings = [] }: Params) =>
  observable({
    partyId,
    userName,
    chosen: mappings.map(({ fileIdentifier }) => fileIdentifier),
    sensitive: mappings.flatMap(({ fileIdentifier, sensitiveCheck }) => (sensitiveCheck ? [fileIdentifier] : [])),
  });

type UserMap = ReturnType<typeof newMap>;

/** Returns the party's file identifiers as options, with the contents of such files and how they are approved. */
async function identifiersOf(partyId: string): Promise<{ value: string; label: string }[]> {
  // Both calls run at the same time. The types only improve the label: with the empty fallback
  // list, or for an unknown code, the code itself is shown.
  const [identifiers, types] = await Promise.all([fetchFileIdentifiers(partyId), unlessLate(() => enumeration("transactionTypes"), [])]);
  return identifiers.map(({ fileIdentifier, description, transactionType, approvalType }) => {
    const type = types.find(({ code }) => code === transactionType)?.description ?? transactionType;
    return { value: fileIdentifier, label: bidi`${fileIdentifier} - ${description} (${type}, ${nls.approvalLevels[approvalType]})` };
  });
}

/** Lets an administrator choose which kinds of files a user may send. */
export default flow({
  transactionName: nls.userfimap,
  banner: nls.reviewSummary,
  cancelQuestion: cancelQuestions.maintenance,
  read:
    ({ userName }: Params) =>
    async () => ({ mappings: await fetchMappings(userName) }),
  initialValues: newMap,
  endpoint: ({ userName }) => [mappingsOf, { userName }],
  fields: (map) => <Fields map={map} />,
  // chosen decides which mappings are sent, and sensitive only sets their flag: chosen [A, B] with
  // sensitive [B] gives A false and B true.
  request: ({ userName, chosen, sensitive }) => ({
    userName,
    mappings: chosen.map((fileIdentifier): FileMapping => ({ fileIdentifier, sensitiveCheck: sensitive.includes(fileIdentifier) })),
  }),
  // The request contains no party, so it is taken from the user's record. For a user without one,
  // the identifiers are an empty list.
  reviewData: async ({ userName }) => {
    const user = await fetchUser(userName);
    return { user, identifiers: user.partyId ? await identifiersOf(user.partyId.value) : [] };
  },
  before: async ({ userName }) => ({ userName, mappings: await fetchMappings(userName) }),
  rows: ({ userName, mappings }, { user, identifiers }) => [
    { label: nls.username, value: format(generic.common.name, user) },
    { label: nls.userId, value: userName },
    { label: nls.customerId, value: user.partyId },
    { label: nls.corporatename, value: user.partyName },
    { label: nls.mappingDetails, value: mappings.map(({ fileIdentifier }) => fileIdentifier), options: identifiers },
    { label: nls.sensitiveReviewed, value: mappings.map(({ fileIdentifier, sensitiveCheck }) => sensitiveCheck && fileIdentifier) },
  ],
  send: ({ userName, mappings }) => saveMappings(userName, mappings),
  confirmation: { successMessage: { AUTO_AUTH: nls.successUserFImap } },
});

const Fields = observer(({ map }: { map: UserMap }) => {
  const identifiers = useReading(() => identifiersOf(map.partyId));
  return (
    <Loaded reading={identifiers} needed>
      {(options) => {
        // Without identifiers there is nothing to choose, so the form can't be submitted either.
        if (!options.length)
          return (
            <>
              <p>{nls.noMapping}</p>
              <HideSubmit />
            </>
          );
        // Unticking an identifier also removes its sensitive mark: when chosen goes from [A, B] to
        // [A], sensitive [A, B] becomes [A]. Otherwise the mark would return as soon as B is
        // ticked again.
        const forget = (chosen: string[]) => {
          map.sensitive = map.sensitive.filter((one) => chosen.includes(one));
        };
        return (
          <FormSection heading={map.userName}>
            <CheckboxGroup label={nls.fuids} required={nls.userMapErrorMsg} options={options} {...field(map, "chosen", forget)} />
            <CheckboxGroup
              label={nls.senstiveCheck}
              options={options.filter(({ value }) => map.chosen.includes(value))}
              {...field(map, "sensitive")}
            />
          </FormSection>
        );
      }}
    </Loaded>
  );
});
