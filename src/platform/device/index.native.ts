import Constants from 'expo-constants';
import { modelId, modelName } from 'expo-device';
import type { GetDeviceId } from './types';

/** The model, such as "SM-G991B": consent records and feature flags ask for no more than that. */
export const getDeviceId: GetDeviceId = () => modelId ?? modelName ?? Constants.deviceName ?? '';
