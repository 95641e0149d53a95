/**
 * Returns Arabic texts for finding branches and cash machines; types is keyed by BRANCH and ATM,
 * so those keys must match the location codes used for lookup.
 */
export const translations = () => ({
  "branch-details": {
    locator: {
      title: "المواقع",
      findBranch: "ابحث عن فرع",
      searchByLocation: "البحث حسب الموقع",
      useCurrentLocation: "استخدام الموقع الحالي",
      currentLocation: "الموقع الحالي",
      searchFor: "البحث عن",
      types: { BRANCH: "فرع", ATM: "صراف آلي" },
      hours: "ساعات العمل",
      closed: "مغلق",
      showAll: "عرض الكل",
      noBranchFound: "لم يُعثر على أي فرع",
    },
  },
});
