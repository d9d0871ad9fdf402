import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './state';

export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;
export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
