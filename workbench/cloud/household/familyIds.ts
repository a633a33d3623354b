export const familyIds = {mapleStreet: '1001', cabin: '1002', office: '1003'} as const
