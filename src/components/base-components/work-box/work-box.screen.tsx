import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

interface WorkData {
  heading?: string;
  workCount: { label?: string; count: string | number }[];
}

/** Returns the whole number at the start of a count, which may be text, e.g. 3 for "3.9". */
const wholeNumber = (count: string | number) => Number.parseInt(String(count), 10) || 0;

const workBox = ({ params }: ComponentParams<WorkData>) => ({
  workData: params,
  totalCount: params.workCount.reduce((sum, { count }) => sum + wholeNumber(count), 0),
});

/** The number of pending tasks, by kind and in total. */
export default screen(workBox, ({ workData, totalCount }) => (
  <PageSection heading={workData.heading}>
    <Rows
      rows={[
        ...workData.workCount.map(({ label, count }) => !!label && { label, value: wholeNumber(count) }),
        { label: nls.total, value: totalCount },
      ]}
    />
  </PageSection>
));
