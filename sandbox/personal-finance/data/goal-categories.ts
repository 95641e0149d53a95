/*
 * Builds the starting list of goal categories and their pictures. Categories refer to a picture by
 * its fixed id, and the seed step at the end stores the pictures under those same ids. Whether a
 * category is active isn't stored: statusOf works it out from the expiry date and the deletion
 * mark.
 */
import type { WholeGoalCategory } from "@/records/goals";
import { contents, keep } from "../../data/contents";
import { day, months } from "../../data/dates";
import { parties } from "../../data/parties";
import { picture, type Sign } from "../../data/pictures";
import { today } from "../../server/clock";
import { seed, stored } from "../../server/state";

export interface GoalCategory extends WholeGoalCategory {
  isDeleted?: true;
}

const pictures = { house: "9000000021", car: "9000000022", vacation: "9000000023", celebration: "9000000024", gadget: "9000000025" };

const category = (categoryId: string, name: string, picture: keyof typeof pictures, productId: string, expiryDate = months(36)) => ({
  categoryId,
  categoryCode: name.toUpperCase(),
  categoryName: name,
  expiryDate: expiryDate.slice(0, 10),
  productId,
  contentId: { value: pictures[picture] },
  subCategories: null,
});

export const goalCategories = stored((): GoalCategory[] => {
  // Made before the list because its subcategories take their parent id and default expiry date
  // from it.
  const vacation = category("GC03", "Vacation", "vacation", "GL01");
  const sub = (categoryId: string, categoryName: string, expiryDate = vacation.expiryDate) => ({
    categoryId,
    categoryCode: categoryName.toUpperCase(),
    categoryName,
    expiryDate,
    parentCategory: vacation.categoryId,
  });
  return [
    category("GC01", "House", "house", "GL02"),
    category("GC02", "Car", "car", "GL01"),
    { ...vacation, subCategories: [sub("GC0301", "Beach"), sub("GC0302", "Mountains"), sub("GC0303", "Cruise", day(-20).slice(0, 10))] },
    category("GC04", "Celebration", "celebration", "GL01"),
    category("GC05", "Gadget", "gadget", "GL01", day(-30)),
  ];
});

/**
 * Deletion outranks expiry, and the expiry day itself still counts as active: if today is
 * 2024-05-17, that date gives ACT and 2024-05-16 gives EXP.
 */
export const statusOf = ({ expiryDate, isDeleted }: Pick<GoalCategory, "expiryDate" | "isDeleted">): "ACT" | "DEL" | "EXP" =>
  isDeleted ? "DEL" : expiryDate.slice(0, 10) < today() ? "EXP" : "ACT";

/** The bank's own pictures, which everybody may see. */
seed(() => {
  // Colours belong to `pictures` by position, so both need the same order and length.
  const colours = ["2f855a", "2b6cb0", "c05621", "b83280", "4a5568"];
  Object.entries(pictures).forEach(([name, id], at) => {
    // A picture already stored under its id is left alone, so no duplicate is added.
    if (!contents.some(({ contentId }) => contentId.value === id))
      keep(parties.bank.id.value, `${name}.png`, "image/png", picture(colours[at]!, name as Sign), id);
  });
});
