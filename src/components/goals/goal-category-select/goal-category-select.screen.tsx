/*
 * Lets the user pick a goal category and then, if it has unexpired subcategories, one of those,
 * before going on to goal-amount. The offer reading supplies categories and products. Choosing a
 * category reads its subcategories and, if there are some, loads this same screen again with them
 * in params.parts. The offer travels along in parts, so the second pass neither reads it again nor
 * loses isVisitor.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { dayOf, getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { signedInUser } from "@/framework/session/signed-in-user";
import type { GoalCategory, GoalSubCategory } from "@/records/goals";
import { pictureOf } from "../goal";
import { fetchCategories, fetchCategory, fetchProducts } from "../model";
import { nls } from "./texts";

interface Params {
  /** True if the user wants to calculate the contributions before deciding. */
  calculateGoal?: boolean;
  /** True if this is on a public page. */
  loginRequired?: boolean;
  /** The subcategories to choose from, with the data that has already been read. */
  parts?: { whole: GoalCategory; list: GoalSubCategory[]; offer: Awaited<ReturnType<typeof fetchOffer>> };
}

/**
 * Opens a session for users who aren't logged in, since the pictures and the calculator need one. Returns false if the user is logged in.
 */
async function beginAsVisitor(): Promise<boolean> {
  if (await signedInUser()) return false;
  await openVisitorSession();
  return true;
}

/**
 * Any visitor session is opened before the two lists are requested, which then run side by side.
 * Without atLogin, isVisitor is false and the user isn't looked up.
 */
async function fetchOffer(atLogin = false) {
  const isVisitor = atLogin && (await beginAsVisitor());
  const [categories, products] = await Promise.all([fetchCategories(), fetchProducts()]);
  return { isVisitor, categories, products };
}

/** Reads the subcategories that haven't expired. */
async function partsOf({ categoryId }: GoalCategory): Promise<GoalSubCategory[]> {
  const { subCategories } = await fetchCategory(categoryId);
  // The day of expiry still counts as valid, so a subcategory expiring today is kept. A category
  // without subcategories gives an empty list.
  return subCategories?.filter(({ expiryDate }) => dayOf(expiryDate) >= getDate("ISO_DATE")) ?? [];
}

/** The first step to a goal: its category. */
export default screen(
  ({ params, dashboard }: ComponentParams<Params>) =>
    viewModel({
      parts: params.parts,
      offer: reading(async () => params.parts?.offer ?? fetchOffer(params.loginRequired)),
      // Relies on the offer having been read, which holds because the cards that call it are drawn
      // inside Loaded.
      choose(category: GoalCategory) {
        return readThen(
          () => partsOf(category),
          (list) => {
            // With nothing to choose from, the second pass is skipped and the goal has no
            // subcategory.
            if (!list.length) return this.proceed(category);
            const parts = { whole: category, list, offer: this.offer.value! };
            return dashboard.loadComponent("goal-category-select", { ...params, parts });
          },
        );
      },
      proceed(category: GoalCategory, subCategory?: GoalSubCategory) {
        // The product always comes from the main category, even if a subcategory was chosen, so
        // the category's productId has to be among the products read.
        const { products, isVisitor } = this.offer.value!;
        const product = products.find(({ productId }) => productId === category.productId)!;
        dashboard.loadComponent("goal-amount", {
          transferDTO: { category, subCategory, product, isVisitor },
          isCalculationRequired: !!params.calculateGoal,
        });
      },
    }),
  (vm) => (
    <Loaded reading={vm.offer}>
      {({ categories }) => {
        // The presence of parts decides between the two passes: subcategories with a back button,
        // or the full list of categories.
        const { parts } = vm;
        if (!categories.length) return <EmptyState title={nls.none} />;
        return parts ? (
          <>
            <CardGrid heading={format(nls.sub, parts.whole)}>
              {parts.list.map((part) => (
                <Card key={part.categoryId} title={part.categoryName} onClick={() => vm.proceed(parts.whole, part)} />
              ))}
            </CardGrid>
            <BackButton size="sm" mt="md" />
          </>
        ) : (
          <CardGrid heading={nls.begin} caption={nls.help}>
            {categories.map((category) => (
              <Card
                key={category.categoryId}
                title={category.categoryName}
                description={nls.captions[category.categoryName.toLowerCase()]}
                icon={<Portrait name={category.categoryName} picture={pictureOf(category)} size="lg" />}
                onClick={() => vm.choose(category)}
              />
            ))}
          </CardGrid>
        );
      }}
    </Loaded>
  ),
  { heading: nls.category_title, reads: "offer" },
);
