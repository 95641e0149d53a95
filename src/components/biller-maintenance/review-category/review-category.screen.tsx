import { fetchCategory } from "@/components/bill-payments/billers";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../manage-category.texts";
import { Kept } from "../pictures";

interface Params {
  /** What was sent of a category; of one to delete, or to move, only its id. */
  data: { id?: string; categoryId?: string; name?: string; priority?: number; logo?: { value?: string } };
}

const { heading, labels } = nls;

const reviewCategory = ({ params: { data } }: ComponentParams<Params>) =>
  viewModel({
    category: reading(async () => {
      const { name, logo, priority } = data;
      if (name) return { name, logo: logo?.value, priority: undefined };
      const known = await fetchCategory((data.categoryId ?? data.id)!);
      return { name: known.name, logo: (known.logo as { id?: string } | undefined)?.id, priority };
    }),
  });

/** A category for whose change the staff ask. */
export default screen(
  reviewCategory,
  ({ category }) => (
    <Loaded reading={category}>
      {({ name, logo, priority }) => (
        <Review
          transactionName={heading.manageCategory}
          rows={[
            { label: labels.categoryName, value: name },
            { label: labels.categoryPriority, value: priority },
            { label: labels.categoryIcon, value: logo && <Kept id={logo} name={name} /> },
          ]}
        />
      )}
    </Loaded>
  ),
  { reads: "category" },
);
