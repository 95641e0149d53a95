import { PageSection } from "@/framework/elements/api/display/page-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchMatrix, type Matrix, saveMatrix } from "./model";
import { RelationshipMatrixMapping } from "./relationship-matrix-mapping";
import { nls } from "./texts";

const name = nls.relationshipMatrixMaintenance;

/** What was sent has no names. */
async function withNames({ tasks }: Matrix): Promise<Matrix> {
  const known = await fetchMatrix();
  return { ...known, tasks: known.tasks.map((task) => ({ ...task, ...tasks.find(({ id }) => id === task.id) })) };
}

export default maintenance({
  headings: { VIEW: name, EDIT: name },
  banner: `${nls.reviewHeader1} ${nls.reviewHeader2}`,
  read: () => fetchMatrix,
  isNew: () => false,
  kept: withNames,
  rows: () => [],
  details: (matrix) => (
    <PageSection>
      <RelationshipMatrixMapping matrix={matrix} />
    </PageSection>
  ),
  fields: (matrix) => (
    <PageSection>
      <RelationshipMatrixMapping matrix={matrix} editable />
    </PageSection>
  ),
  send: saveMatrix,
});
