/**
 * Returns the Arabic texts for listing and entering spend categories and their subcategories, as a
 * new object for each call.
 */
export const translations = () => ({
  "spend-category-landing": {
    header: "إدارة فئات الإنفاق",
    name: "اسم الفئة",
    enterName: "أدخل الفئة",
    code: "رمز الفئة",
    enterCode: "أدخل الرمز",
    list: "قائمة فئات الإنفاق",
    columns: { code: "الرمز", name: "الاسم" },
    category: "فئة الإنفاق",
    subs: "تفاصيل الفئات الفرعية",
    subCode: "رمز الفئة الفرعية",
    subName: "اسم الفئة الفرعية",
  },
});
