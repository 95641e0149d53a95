/*
 * Describes how a segment is created, viewed and edited, and leaves running these steps to
 * `maintenance`. `enteredOf` turns a stored segment into the values of the form, and `segmentOf`
 * turns them back into a request. The review then works on the record rather than on the form's
 * values.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchAllUserTypes, fetchRolesById } from "@/records/roles";
import { fetchSegment, oneSegment, type SegmentRecord } from "@/records/segments";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as generic } from "@/resources/nls/generic";
import { type EnteredSegment, enteredOf, isNewSegment, newSegment, saveSegment, segmentOf } from "../segments";
import { nls } from "../segments.texts";
import { readLimits, SegmentDetails } from "./segment-details";
import { SegmentFields } from "./segment-fields";

const texts = nls.SegmentDefinition;
export default maintenance({
  cancelQuestion: cancelQuestions.operation,
  help: "segments",
  headings: { CREATE: texts.header, EDIT: texts.header, VIEW: texts.header },
  banner: (_, { isNew }) => (isNew ? texts.confirmScreenheaderCreate : texts.confirmScreenheaderEdit),
  // Without a code there is nothing to read, and the form starts from `newSegment`.
  read: ({ code }: { code?: string }) => code && (async () => enteredOf(await fetchSegment(code))),
  initialValues: newSegment,
  endpoint: ({ code }) => [oneSegment, { code }],
  isNew: (segment: EnteredSegment) => isNewSegment(segment),
  request: segmentOf,
  // The lookups run at once, and a failure in one doesn't keep the review from showing. Types and
  // roles fall back to empty lists; without limits, `SegmentDetails` shows the packages by their
  // IDs.
  reviewData: async (segment: SegmentRecord) => {
    const [types, allRoles, limits] = await Promise.all([
      unlessFailed(fetchAllUserTypes, []),
      unlessFailed(() => fetchRolesById(segment.enterpriseRole), []),
      unlessFailed(() => readLimits(segment)),
    ]);
    return { types, allRoles, limits };
  },
  // User type and roles are given as IDs, along with the options that hold their names.
  rows: (segment, { types, allRoles }) => [
    { label: texts.SegmentCode, value: segment.code },
    { label: texts.SegmentName, value: segment.name },
    { label: texts.UserType, value: segment.enterpriseRole, options: types },
    { label: texts.AllowedApplicationRoles, value: (segment.roles ?? []).map(({ appRoleId }) => appRoleId), options: allRoles },
    { label: texts.SegmentStatus, value: segment.status === "ENABLED" ? texts.Enabled : texts.Disabled },
  ],
  actions: (_, dashboard) => [{ label: generic.common.cancel, onClick: () => dashboard.switchModule(true) }],
  details: (segment, { limits }) => <SegmentDetails segment={segment} known={limits} />,
  fields: (segment) => <SegmentFields segment={segment} />,
  send: saveSegment,
});
