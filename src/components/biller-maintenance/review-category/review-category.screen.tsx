import { fetchCategory } from "@/components/bill-payments/billers";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../manage-category.texts";
import { Kept } from "../pictures";

/** What was sent of a category; of one to delete, or to move, only its id. */
interface Sent {
  id?: string;
  categoryId?: string;
  name?: string;
  priority?: number;
  logo?: { value?: string };
}

interface Params {
  /** Several are added, or put into order, at once. */
  data: Sent & { parts?: readonly Sent[] };
}

const { heading, labels } = nls;

const reviewCategory = ({ params: { data } }: ComponentParams<Params>) =>
  viewModel({
    categories: reading(() => Promise.all((data.parts ?? [data]).map(named))),
  });

async function named({ name, logo, priority, categoryId, id }: Sent) {
  if (name) return { name, logo: logo?.value, priority: undefined };
  const known = await fetchCategory((categoryId ?? id)!);
  return { name: known.name, logo: (known.logo as { id?: string } | undefined)?.id, priority };
}

/** Categories for whose change the staff ask. */
export default screen(
  reviewCategory,
  ({ categories }) => (
    <Loaded reading={categories}>
      {(all) => (
        <Review
          transactionName={heading.manageCategory}
          rows={all.flatMap(({ name, logo, priority }) => [
            { label: labels.categoryName, value: name },
            { label: labels.categoryPriority, value: priority },
            { label: labels.categoryIcon, value: logo && <Kept id={logo} name={name} /> },
          ])}
        />
      )}
    </Loaded>
  ),
  { reads: "categories" },
);
