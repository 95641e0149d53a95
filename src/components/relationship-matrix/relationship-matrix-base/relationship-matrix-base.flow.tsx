/*
 * Connects the relationship matrix to the maintenance form, with one component for viewing,
 * editing and review. Only ids and relationship codes are sent, so the review takes the names from
 * the full matrix.
 */
import { restoreEmpty } from "@/base-models/left-out";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchMatrix, type Matrix, relationshipMatrix, type SentMatrix, saveMatrix } from "./model";
import { RelationshipMatrixMapping } from "./relationship-matrix-mapping";
import { nls } from "./texts";

const name = nls.relationshipMatrixMaintenance;

export default maintenance({
  headings: { VIEW: name, EDIT: name },
  banner: `${nls.reviewHeader1} ${nls.reviewHeader2}`,
  // `fetchMatrix` starts with the first account type, so the type that was in view is copied from
  // the edited record.
  read:
    ({ edited }: { edited?: Matrix }) =>
    async () => ({ ...(await fetchMatrix()), ...(edited && { shownType: edited.shownType }) }),
  endpoint: () => [relationshipMatrix],
  isNew: () => false,
  request: ({ tasks }): SentMatrix => ({ tasks: tasks.map(({ id, relationships }) => ({ id, relationships })) }),
  reviewData: async (_, matrix) => ({ known: matrix ?? (await fetchMatrix()) }),
  rows: () => [],
  // An empty list must replace the known one, or a transaction that is now forbidden for all
  // relationships would still look allowed.
  details: ({ tasks }, { known }) => (
    <RelationshipMatrixMapping
      of={known}
      matrix={{
        ...known,
        tasks: known.tasks.map((task) => ({
          ...task,
          ...restoreEmpty({ ...tasks.find(({ id }) => id === task.id) }, { relationships: [] }),
        })),
      }}
    />
  ),
  fields: (matrix) => <RelationshipMatrixMapping matrix={matrix} editable />,
  send: saveMatrix,
});
