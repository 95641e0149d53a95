import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchSegment, oneSegment } from "@/records/segments";
import { type EnteredSegment, enteredOf, newSegment, saveSegment, segmentOf } from "../segments";
import { nls } from "../segments.texts";
import { SegmentDetails } from "./segment-details";
import { SegmentFields } from "./segment-fields";

const texts = nls.SegmentDefinition;
export default maintenance({
  headings: { CREATE: texts.header, EDIT: texts.header, VIEW: texts.header },
  banner: (_, { isNew }) => (isNew ? texts.confirmScreenheaderCreate : texts.confirmScreenheaderEdit),
  read: ({ code }: { code?: string }) => code && (async () => enteredOf(await fetchSegment(code))),
  create: newSegment,
  at: ({ code }) => [oneSegment, { code }],
  isNew: ({ version }: EnteredSegment) => !version,
  request: segmentOf,
  rows: (segment) => [
    { label: texts.SegmentCode, value: segment.code },
    { label: texts.SegmentName, value: segment.name },
    { label: texts.SegmentStatus, value: segment.status === "ENABLED" ? texts.Enabled : texts.Disabled },
  ],
  details: (segment) => <SegmentDetails segment={segment} />,
  fields: (segment) => <SegmentFields segment={segment} />,
  send: saveSegment,
});
