import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { SegmentRecord } from "@/records/segments";
import { type EnteredSegment, enteredOf, fetchSegment, newSegment, saveSegment } from "../segments";
import { nls } from "../segments.texts";
import { SegmentDetails } from "./segment-details";
import { SegmentFields } from "./segment-fields";

const texts = nls.SegmentDefinition;
const isNew = ({ version }: EnteredSegment) => !version;

export default maintenance({
  headings: { CREATE: texts.header, EDIT: texts.header, VIEW: texts.header },
  banner: (segment) => (isNew(segment) ? texts.confirmScreenheaderCreate : texts.confirmScreenheaderEdit),
  read: ({ code }: { code?: string }) => code && (async () => enteredOf(await fetchSegment(code))),
  create: newSegment,
  isNew,
  kept: (segment) => enteredOf(segment as unknown as SegmentRecord),
  rows: (segment) => [
    { label: texts.SegmentCode, value: segment.code },
    { label: texts.SegmentName, value: segment.name },
    { label: texts.SegmentStatus, value: segment.isEnabled ? texts.Enabled : texts.Disabled },
  ],
  details: (segment) => <SegmentDetails segment={segment} />,
  fields: (segment) => <SegmentFields segment={segment} />,
  send: saveSegment,
});
