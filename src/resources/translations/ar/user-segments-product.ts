/**
 * Returns the Arabic texts for two ways of mapping deposit products to user segments. The sections
 * look alike but differ in shape: productModule is a plain text in the first and an object with
 * the keys TD and RD in the second, while the first has these codes under productType. Code
 * written for one section therefore can't simply read the other. In selectedProducts the number
 * follows the noun, so one wording does for every count and no plural forms are needed.
 */
export const translations = () => ({
  "td-product-mapping": {
    header: { productMapping: "ربط شرائح العملاء بالمنتجات" },
    tableHeader: { productName: "اسم المنتج", expiryDate: "تاريخ الانتهاء" },
    productMapping: {
      selectProductModule: "وحدة المنتج",
      productModule: "اختر نوع العميل",
      maperror: "اربط منتجًا للمتابعة",
      userSegment: "شريحة المستخدمين",
      selectedProducts: "المنتجات المحددة {count}",
      productType: { TD: "الودائع لأجل", RD: "الودائع الدورية" },
      ListofFixedPrd: "قائمة منتجات الودائع لأجل",
      SelListofFixedPrd: "منتجات الودائع لأجل المحددة",
      resident: "مقيم",
      expired: "منتهٍ",
    },
    common: {
      movetoright: "إضافة المنتجات المحددة",
      movetoleft: "إزالة المنتجات المحددة",
      movealltoright: "إضافة كل المنتجات",
      movealltoleft: "إزالة كل المنتجات",
      initiateHeader: "بدأت إدارة المنتجات. راجع التفاصيل قبل التأكيد!",
    },
    button: { mapProducts: "ربط المنتجات" },
  },
  "user-segments-product": {
    header: { productMapping: "ربط المنتجات" },
    tableHeader: {
      products: "المنتجات المرتبطة",
      productName: "اسم المنتج",
      minAmount: "الحد الأدنى للمبلغ",
      maxAmount: "الحد الأقصى للمبلغ",
    },
    productMapping: {
      productModuleLabel: "وحدة المنتج",
      userType: "نوع المستخدم",
      userSegment: "شريحة المستخدمين",
      productModule: { TD: "الودائع لأجل", RD: "الودائع الدورية" },
      message: { mapProductMapped: "اربط منتجًا" },
    },
    common: { initiateHeader: "بدأت إدارة ربط المنتجات. راجع التفاصيل قبل التأكيد!" },
    button: { mapProducts: "ربط المنتجات" },
  },
});
