import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { StoredPicture } from "@/framework/elements/api/display/stored-picture";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchBillerCategory } from "@/records/billers";
import { nls } from "../manage-category.texts";

/** A category as it was sent. If it's to be deleted or moved, the name is missing. */
interface Sent {
  id?: string;
  categoryId?: string;
  name?: string;
  priority?: number;
  logo?: { value?: string };
}

const { heading, labels } = nls;

const reviewCategory = ({ params: { data } }: ComponentParams<{ data: Sent }>) =>
  viewModel({
    category: reading(() => named(data)),
  });

interface Shown {
  name?: string;
  priority?: number;
  icon?: string;
}

/** Returns a category as it will be and, unless it's new, as it is now. */
async function named({ name, logo, priority, categoryId, id = categoryId }: Sent): Promise<{ now: Shown; before?: Shown }> {
  if (!id) return { now: { name, icon: logo?.value } };
  const category = await fetchBillerCategory(id);
  const icon = category.logo?.value;
  const before = { name: category.name, icon, priority: priority ? category.priority : undefined };
  return { now: name ? { name, icon: logo?.value ?? icon } : { ...before, priority }, before };
}

const rowsOf = ({ name, priority, icon }: Shown): SectionedRows => [
  { label: labels.categoryName, value: name },
  { label: labels.categoryPriority, value: priority },
  { label: labels.categoryIcon, value: icon && <StoredPicture id={icon} name={labels.categoryIcon} /> },
];

/** The approver's review of a change to the categories. */
export default screen(
  reviewCategory,
  ({ category }) => (
    <Loaded reading={category}>
      {({ now, before }) => <Review transactionName={heading.manageCategory} rows={rowsOf(now)} before={before && rowsOf(before)} />}
    </Loaded>
  ),
  { reads: "category" },
);
